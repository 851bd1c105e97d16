/*
 * Asks for a day, a time or both with the browser's own input inside a modal dialog. The kind
 * picks the input type and the function that writes a date as its text. The input keeps its own
 * state and is read only on confirming, when the text becomes a date again, is kept to the limits
 * and goes to `onConfirm`. The dialog doesn't close itself: it stays until the parent stops
 * drawing it.
 */
import {useEffect, useRef} from 'react';

import {type DateDialogProps} from './DateDialog.types';
import {dayText, keepToLimits, timeText} from './dateLimits';

const fields = {
  date: {type: 'date', text: dayText},
  time: {type: 'time', text: timeText},
  both: {type: 'datetime-local', text: (date: Date) => `${dayText(date)}T${timeText(date)}`},
} as const;

/**
 * The half that the field doesn't ask for comes from `value`: the day 2024-05-01 with a value at
 * 14:30 gives 2024-05-01T14:30. The time part also matters for the zone, since a date alone would
 * be read as UTC and not as local time.
 */
function readField(kind: DateDialogProps['kind'], text: string, value: Date): Date {
  if (kind === 'both') return new Date(text);
  return new Date(kind === 'date' ? `${text}T${timeText(value)}` : `${dayText(value)}T${text}`);
}

const button = {border: 0, background: 'none', padding: '12px 16px', font: 'inherit', cursor: 'pointer'};

/** A browser has fields for dates but no dialog: this one holds the field. */
export function DateDialog(props: DateDialogProps) {
  const {kind, value, earliest, latest, minuteStep = 1, isDark, accent, font = 'system-ui'} = props;
  const {confirmText = 'OK', cancelText = 'Cancel'} = props;
  const dialog = useRef<HTMLDialogElement>(null);
  const field = useRef<HTMLInputElement>(null);
  const {type, text} = fields[kind];
  // Only `showModal` makes the dialog modal, with the rest of the page out of reach; the `open`
  // attribute wouldn't.
  useEffect(() => dialog.current?.showModal(), []);

  const confirm = () => {
    // An emptied or incomplete field has an empty value. Confirming then does nothing, and the
    // dialog stays open.
    if (!field.current?.value) return;
    // `min` and `max` don't stop a typed value from lying outside them, so the limits are applied
    // again.
    const date = keepToLimits(readField(kind, field.current.value, value), {earliest, latest, minuteStep});
    props.onConfirm(date, dayText(date));
  };
  // For a time alone `min` and `max` are left out, as the limits are moments on certain days.
  // `step` counts in seconds, so a `minuteStep` of 5 becomes 300.
  return (
    <dialog
      ref={dialog}
      onCancel={event => {
        // Escape would otherwise close the element while the parent still draws it.
        event.preventDefault();
        props.onCancel();
      }}
      style={{
        width: 'min(320px, 100vw - 32px)',
        boxSizing: 'border-box',
        border: 0,
        borderRadius: 20,
        padding: 16,
        // Dims the whole page, as the app's own overlays do.
        boxShadow: '0 0 0 100vmax rgba(0, 0, 0, 0.4)',
        font: `16px ${font}`,
        accentColor: accent,
        colorScheme: isDark ? 'dark' : 'light',
        background: isDark ? '#1d2939' : '#fff',
        color: isDark ? '#f9fafb' : '#0b1322',
      }}
    >
      <input
        ref={field}
        type={type}
        defaultValue={text(keepToLimits(value, {earliest, latest, minuteStep}))}
        min={kind === 'time' ? undefined : earliest && text(earliest)}
        max={kind === 'time' ? undefined : latest && text(latest)}
        step={kind === 'date' ? undefined : minuteStep * 60}
        // The calendar opens from everywhere in the field, not only from its small icon.
        onClick={event => event.currentTarget.showPicker()}
        style={{
          display: 'block',
          width: '100%',
          height: 48,
          boxSizing: 'border-box',
          padding: '0 12px',
          font: 'inherit',
          background: 'none',
          borderRadius: 8,
          border: '1px solid #8886',
          outlineColor: accent,
        }}
      />
      <div style={{display: 'flex', justifyContent: 'flex-end', marginTop: 8}}>
        <button style={{...button, color: 'inherit'}} onClick={props.onCancel}>
          {cancelText}
        </button>
        <button style={{...button, color: accent}} onClick={confirm}>
          {confirmText}
        </button>
      </div>
    </dialog>
  );
}
