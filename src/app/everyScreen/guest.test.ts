/*
 * Visits the table's rows without a login, where no confirmation may appear.
 */
import { testEveryScreen } from './conditions';

testEveryScreen('as a guest');
