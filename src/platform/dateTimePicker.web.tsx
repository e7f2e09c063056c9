/*
 * Offers the browser's own date or time input, in a modal dialog or inline. fieldOf turns the
 * options into input attributes, and pickedOf turns the input's text back into a Date. Both work
 * in local time.
 */
import { createElement } from 'react';
import type { DateTimePickerProps } from '#/platform/dateTimePicker';

export type { DateTimePickerProps } from '#/platform/dateTimePicker';

/** A dialog around the browser's own field. */
export function openDateTimeDialog({ onPick, ...options }: DateTimePickerProps): void {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', options.mode === 'date' ? 'Date' : 'Time');
  dialog.style.cssText = 'border:0;border-radius:8px;padding:24px;font:16px sans-serif';
  const form = document.createElement('form');
  const field = document.createElement('input');
  Object.assign(field, fieldOf(options));
  // Stops the form from being submitted while the field is empty, so pickedOf gets no empty text
  // here.
  field.required = true;
  field.style.cssText = 'display:block;margin-bottom:24px;font:inherit';
  form.append(
    field,
    button('Cancel', 'button', () => dialog.remove()),
    button('OK', 'submit'),
  );
  form.onsubmit = (event) => {
    event.preventDefault();
    dialog.remove();
    onPick(pickedOf(options, field.value));
  };
  // The Escape key closes a modal dialog without removing its element. onPick isn't called then.
  dialog.onclose = () => dialog.remove();
  dialog.append(form);
  document.body.append(dialog);
  dialog.showModal();
}

export function InlineDateTimePicker({
  onPick,
  color,
  testID,
  ...options
}: DateTimePickerProps & { color: string; testID?: string }) {
  return createElement('input', {
    ...fieldOf(options),
    'data-testid': testID,
    style: { color, accentColor: color },
    onChange: ({ target }: { target: HTMLInputElement }) => {
      // The value is empty when the field is cleared or incomplete, which would make an invalid
      // date.
      if (target.value) onPick(pickedOf(options, target.value));
    },
  });
}

type Options = Omit<DateTimePickerProps, 'onPick'>;

function fieldOf({ mode, value, minimumDate, maximumDate, minuteInterval }: Options) {
  if (mode === 'time') {
    // The step is in seconds: 15 minutes give "900", and no interval gives "60".
    return { type: mode, value: clockOf(value), step: String((minuteInterval ?? 1) * 60) };
  }
  return { type: mode, value: dayOf(value), min: dayOf(minimumDate), max: dayOf(maximumDate) };
}

/** Takes the day or the time from the field, and keeps the other part of the value. */
function pickedOf({ mode, value }: Options, text: string): Date {
  // A text with a time but no zone is read as local time. Picking 2030-03-07 for a value at 18:30
  // gives 2030-03-07T18:30, with the seconds dropped.
  return new Date(mode === 'time' ? `${dayOf(value)}T${text}` : `${text}T${clockOf(value)}`);
}

const two = (number: number) => String(number).padStart(2, '0');
/**
 * Uses the local parts, because toISOString could give the neighbouring day in UTC. A missing
 * limit becomes an empty text.
 */
const dayOf = (date?: Date) =>
  date ? `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}` : '';
const clockOf = (date: Date) => `${two(date.getHours())}:${two(date.getMinutes())}`;

function button(text: string, type: 'button' | 'submit', onclick: (() => void) | null = null) {
  const created = Object.assign(document.createElement('button'), { type, textContent: text, onclick });
  created.style.cssText = 'margin-right:12px;padding:8px 12px;font:inherit';
  return created;
}
