/*
 * Opens the table's screens while requests and web pages fail with 500, and expects recovery.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('with the services down');
