export interface DateDialogProps {
  kind: 'date' | 'time' | 'both';
  value: Date;
  earliest?: Date;
  latest?: Date;
  minuteStep?: 1 | 5;
  isDark?: boolean;
  /** Colour and font of the app, where the dialog isn't the system's own. */
  accent?: string;
  font?: string;
  confirmText?: string;
  cancelText?: string;
  /** `day` is the chosen day as the user saw it, "YYYY-MM-DD". The date keeps to the limits. */
  onConfirm(date: Date, day: string): void;
  onCancel(): void;
}
