import {useEffect, useRef} from 'react';

import {type DateDialogProps} from './DateDialog.types';
import {dayText, keepToLimits, timeText} from './dateLimits';

const fields = {
  date: {type: 'date', text: dayText},
  time: {type: 'time', text: timeText},
  both: {type: 'datetime-local', text: (date: Date) => `${dayText(date)}T${timeText(date)}`},
} as const;

function readField(kind: DateDialogProps['kind'], text: string, value: Date): Date {
  if (kind === 'both') return new Date(text);
  return new Date(kind === 'date' ? `${text}T${timeText(value)}` : `${dayText(value)}T${text}`);
}

const button = {border: 0, background: 'none', padding: '10px 14px', font: '500 15px system-ui', color: 'inherit'};

/** A browser has fields for dates but no dialog: this one holds the field. */
export function DateDialog(props: DateDialogProps) {
  const {kind, value, earliest, latest, minuteStep = 1, isDark, confirmText = 'OK', cancelText = 'Cancel'} = props;
  const dialog = useRef<HTMLDialogElement>(null);
  const field = useRef<HTMLInputElement>(null);
  const {type, text} = fields[kind];
  useEffect(() => dialog.current?.showModal(), []);

  const confirm = () => {
    if (!field.current?.value) return;
    const date = keepToLimits(readField(kind, field.current.value, value), {earliest, latest, minuteStep});
    props.onConfirm(date, dayText(date));
  };
  return (
    <dialog
      ref={dialog}
      onCancel={event => {
        event.preventDefault();
        props.onCancel();
      }}
      style={{
        border: 0,
        borderRadius: 20,
        padding: 20,
        colorScheme: isDark ? 'dark' : 'light',
        background: isDark ? '#2b2b2e' : '#fff',
        color: isDark ? '#fff' : '#202124',
      }}
    >
      <input
        ref={field}
        type={type}
        defaultValue={text(value)}
        min={kind === 'time' ? undefined : earliest && text(earliest)}
        max={kind === 'time' ? undefined : latest && text(latest)}
        step={kind === 'date' ? undefined : minuteStep * 60}
        style={{font: '18px system-ui', padding: 10, borderRadius: 10, border: '1px solid #8886', display: 'block'}}
      />
      <div style={{display: 'flex', justifyContent: 'flex-end', gap: 8, marginTop: 12}}>
        <button style={button} onClick={props.onCancel}>
          {cancelText}
        </button>
        <button style={button} onClick={confirm}>
          {confirmText}
        </button>
      </div>
    </dialog>
  );
}
