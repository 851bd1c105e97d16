interface Limits {
  earliest?: Date;
  latest?: Date;
  minuteStep?: number;
}

/** The nearest moment that keeps to the limits and, where there is room, to whole steps. */
export function keepToLimits(date: Date, {earliest, latest, minuteStep = 1}: Limits): Date {
  const step = minuteStep * 60_000;
  const first = earliest ? earliest.getTime() : -Infinity;
  const last = latest ? latest.getTime() : Infinity;
  let time = minuteStep > 1 ? Math.round(date.getTime() / step) * step : date.getTime();
  if (time < first) time = minuteStep > 1 ? Math.ceil(first / step) * step : first;
  if (time > last) time = minuteStep > 1 ? Math.floor(last / step) * step : last;
  return new Date(Math.min(Math.max(time, first), last));
}

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** "YYYY-MM-DD" as the user's own calendar has it. */
export function dayText(date: Date): string {
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

export function timeText(date: Date): string {
  return `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
}
