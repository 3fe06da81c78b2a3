export { Calendar as LazyCalendar } from './Calendar';
