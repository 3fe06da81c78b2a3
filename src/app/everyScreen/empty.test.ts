/*
 * Opens the table's screens while the backend answers with `{}` instead of data.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('with empty responses');
