/** The minutes of a worked time, "2:35" or, as services keep it, "02.35". 2.30 may come as the number 2.3. */
export function minutesOf(time: unknown): number {
  const [hours, minutes] = String(time ?? '')
    .replace(/\.\d$/, '$&0')
    .split(/[:.]/);
  return Number(hours || 0) * 60 + Number(minutes || 0);
}
