/*
 * Tests the order in which the pile opens and closes dialogs, one step at a time. A step ends when
 * `settle` names the moving dialog or when its time limit runs out. The pile lives in the module
 * and is shared by the tests, so they close what they open.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { open, pile, settle } from './pile';

const shown = () => pile.getState().shown.join(' ');
beforeEach(() => void vi.useFakeTimers());

test('a dialog that follows another one waits until that has gone', () => {
  const closeChoice = open({ id: 'choice', around: undefined });
  settle('choice');
  const closeNote = open({ id: 'note', around: undefined });
  expect(shown()).toBe('choice');
  closeChoice();
  expect(shown()).toBe('');
  // Still needed after the close: `choice` is moving until it is said to have gone, and `note`
  // waits for that.
  settle('choice');
  expect(shown()).toBe('note');
  settle('note');
  closeNote();
  settle('note');
  expect(shown()).toBe('');
});

test('a dialog takes the one in it along, which goes first, also when nobody says how far they are', () => {
  const closeSheet = open({ id: 'sheet', around: undefined });
  const closeQuestion = open({ id: 'question', around: 'sheet' });
  expect(shown()).toBe('sheet');
  vi.runAllTimers();
  expect(shown()).toBe('sheet question');
  vi.runAllTimers();
  closeSheet();
  expect(shown()).toBe('sheet');
  vi.runAllTimers();
  expect(shown()).toBe('');
  // The question is still wanted, though without its sheet it can't be shown.
  closeQuestion();
});

test('a dialog that is wanted again while it goes comes back', () => {
  open({ id: 'sheet', around: undefined })();
  expect(shown()).toBe('sheet');
  settle('sheet');
  expect(shown()).toBe('');
  const close = open({ id: 'sheet', around: undefined });
  expect(shown()).toBe('');
  settle('sheet');
  expect(shown()).toBe('sheet');
  close();
});
