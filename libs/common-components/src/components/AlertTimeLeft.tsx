import { XAlert, XText } from '@team_tovi/kelpa';
import { useLayoutEffect, useState } from 'react';
import { timeLeft, timeLeftText } from './time-left';

interface AlertTimeLeftProps {
  /**
   * The hour of the deadline by the phone's own clock, such as 17. The notice after it names 16h, whatever stands here.
   */
  hourToExpire: number;
  /** The hour from which the banner shows, by the same clock. Without it the banner shows all day. */
  hourToInitShow?: number;
  /** Called every minute with whether there is time left. */
  onChange?(hasTime: boolean): void;
}

const MINUTE_MS = 60_000;

/** Counts down to the deadline of the day's stock adjustments. */
export function AlertTimeLeft({ hourToExpire, hourToInitShow, onChange }: AlertTimeLeftProps) {
  const [now, setNow] = useState(() => new Date());

  useLayoutEffect(() => {
    const update = () => {
      const current = new Date();
      setNow(current);
      onChange?.(timeLeft(current, hourToExpire) !== undefined);
    };
    update();
    const timer = setInterval(update, MINUTE_MS);
    // While the phone sleeps, the timer stands still.
    document.addEventListener('visibilitychange', update);
    return () => {
      clearInterval(timer);
      document.removeEventListener('visibilitychange', update);
    };
  }, [hourToExpire, onChange]);

  if (hourToInitShow && now.getHours() < hourToInitShow) return null;
  const left = timeLeft(now, hourToExpire);
  return left ? (
    <XAlert type="info" icon="fast-filled">
      <XText fontSize={11} weight="bold">
        Faltam {timeLeftText(left)}
      </XText>
      <XText fontSize={12}>Para você concluir as tarefas de ajuste de estoque</XText>
    </XAlert>
  ) : (
    <XAlert type="warning" icon="alert-bold-filled">
      <XText fontSize={11} weight="bold">
        Fora de horário
      </XText>
      <XText fontSize={12}>
        Atenção, a solicitação <XText weight="bold">pode não ser aprovada</XText> se for enviada
        agora. Os envios devem ser feitos entre o horário de abertura da loja até as 16h.
      </XText>
    </XAlert>
  );
}
