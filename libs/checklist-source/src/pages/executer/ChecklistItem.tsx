import { useNavigation } from '@mobile/feature-kit';
import { XCard } from '@team_tovi/kelpa';
import { routes } from '../../routes';
import type { MenuItem } from './menu-items';

interface Props extends MenuItem {
  /** Awaited before the checklist opens. Nothing in this app hands it in. */
  onClick?(): unknown;
}

export function ChecklistItem(props: Props) {
  const { title, route: checklistId, taskCounter, subLabel, disabled, onClick } = props;
  const { push } = useNavigation();
  async function open() {
    await onClick?.();
    push(routes.daily(checklistId));
  }
  return (
    <XCard
      title={title}
      symbol="wardrobe-neutral"
      count={taskCounter}
      description={subLabel}
      disabled={disabled}
      onClick={open}
    />
  );
}
