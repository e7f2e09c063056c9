import { fireEvent, render, screen } from '@testing-library/react-native';
import { openDateTimeDialog } from '#/platform/dateTimePicker';
import { SchedulingDateTime } from './SchedulingDateTime';

jest.mock('#/platform/dateTimePicker', () => ({ openDateTimeDialog: jest.fn() }));

test('a time picked late in the evening, from midnight on, is one of the coming night', () => {
  const evening = new Date(2026, 11, 23, 22, 55);
  const midnight = new Date(2026, 11, 24, 0, 0);
  const halfPast = new Date(2026, 11, 24, 0, 30);
  jest.mocked(openDateTimeDialog).mockImplementation(({ onPick }) => onPick(halfPast));
  const onDateTimeChange = jest.fn();
  render(
    <SchedulingDateTime
      onDateTimeChange={onDateTimeChange}
      minimumDate={evening}
      suggestedStartTime={midnight}
    />,
  );
  fireEvent.press(screen.getByTestId('TimeRow'));
  expect(onDateTimeChange).toHaveBeenCalledWith(halfPast);
});
