const { availableParallelism } = require('node:os');
const { roomFor } = require('./scripts/memory');

const untouched = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  'react-navigation',
  '@react-navigation/.*',
  'standard-navigation',
  'react-redux',
  '@reduxjs',
  'redux',
  'redux-saga',
  '@redux-saga',
  'immer',
  'reselect',
];

module.exports = {
  preset: 'jest-expo/android',
  testEnvironment: './jest.environment.js',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['./jest.port.js'],
  setupFilesAfterEnv: ['./jest.setup.js'],
  // Recorded calls hold whole screens and stores, up to 11 MB a test.
  clearMocks: true,
  // A worker takes up to 1.8 GB.
  maxWorkers: Math.min(availableParallelism() - 1 || 1, roomFor(2e9)),
  // The first test that opens a screen waits for Babel to transform it, which is slow on a busy machine.
  testTimeout: 120_000,
  testMatch: ['**/{src,backend,scripts}/**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^#/(.*)$': '<rootDir>/src/$1',
    // The Node build, so that tests make real HTTP requests.
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs',
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(${untouched.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};
