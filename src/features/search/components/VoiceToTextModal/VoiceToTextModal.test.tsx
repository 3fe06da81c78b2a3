import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { listen } from '#/platform/speech';
import { InApp } from '#/ui/testing';
import { VoiceToTextModal } from './VoiceToTextModal';

const mockSearch = jest.fn();
jest.mock('../../useSearch', () => ({ useSearch: () => mockSearch }));
jest.mock('#/platform/speech', () => ({ listen: jest.fn(() => () => {}) }));

const onClose = jest.fn();
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const emitTranscript = (text: string) => act(() => jest.mocked(listen).mock.calls.at(-1)?.[1].onText(text));

beforeEach(() => {
  jest.useFakeTimers();
  render(<VoiceToTextModal visible onClose={onClose} />, { wrapper: InApp });
});
afterEach(() => jest.useRealTimers());

test('searches for the transcript after a silence', () => {
  pass(1500);
  emitTranscript('Linen');
  pass(1500);
  emitTranscript('Linen shirt');
  pass(1999);
  expect(screen.getByText(/I am listening/)).toBeTruthy();
  pass(1);
  expect(screen.getByText('Showing results for')).toBeTruthy();
  expect(mockSearch).not.toHaveBeenCalled();
  pass(1000);
  expect(mockSearch).toHaveBeenCalledWith('Linen shirt');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('after a silence without a word the shopper can try again', () => {
  pass(2000);
  fireEvent.press(screen.getByRole('button', { name: 'Tap to retry' }));
  expect(screen.getByText(/I am listening/)).toBeTruthy();
  expect(listen).toHaveBeenCalledTimes(2);
  expect(mockSearch).not.toHaveBeenCalled();
});
