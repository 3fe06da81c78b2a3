/*
 * Answers with 401, after which no write may be shown as successful.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('with the login refused');
