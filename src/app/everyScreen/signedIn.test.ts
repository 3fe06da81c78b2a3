/*
 * Expects each row's data with healthy services, and no retry control.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('signed in');
