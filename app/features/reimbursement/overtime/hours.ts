/** The minutes of a worked time, "2:35" or, as services keep it, "02.35". */
export function minutesOf(time: unknown): number {
  const [hours, minutes] = String(time ?? '').split(/[:.]/);
  return Number(hours || 0) * 60 + Number(minutes || 0);
}
