/*
 * Leaves requests unanswered, and expects a way back and a working retry.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('with requests that hang');
