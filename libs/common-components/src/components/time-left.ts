export interface TimeLeft {
  hours: number;
  minutes: number;
}

/** The time until an hour of this day, by the clock of the device. Nothing from that hour on. */
export function timeLeft(now: Date, hourToExpire: number): TimeLeft | undefined {
  const left = hourToExpire * 60 - (now.getHours() * 60 + now.getMinutes());
  return left > 0 ? { hours: Math.floor(left / 60), minutes: left % 60 } : undefined;
}

/** Such as "2hrs e 15min", "1hr e 0min" or "45min". */
export function timeLeftText({ hours, minutes }: TimeLeft): string {
  return hours > 0 ? `${hours}${hours === 1 ? 'hr' : 'hrs'} e ${minutes}min` : `${minutes}min`;
}
