/*
 * Turns arrays in responses into null, which the screens have to survive.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('with null for every list');
