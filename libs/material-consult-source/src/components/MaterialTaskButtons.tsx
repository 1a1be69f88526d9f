import { bannerOf, useNavigation, visibleEntries } from '@mobile/feature-kit';
import { useProfile } from '@mobile/my-profile-source';
import { MODULES_STATUS, PERMISSIONS } from '@mobile/ondra-br-common-components';
import { XBox, XButton, XCollapseCard, XDatepickerInput, XText } from '@team_tovi/kelpa';
import { MobilePrint } from '../printing/MobilePrint';
import type { RaisableKind } from '../tasks/create-task';
import { TASK_CARDS, type TaskButtonsHost } from '../tasks/task-cards';

interface TaskButtonsProps extends TaskButtonsHost {
  /** Asks the page around to confirm and raise a task of this kind. */
  setConfirmTaskModal(kind: RaisableKind): void;
  /** The expiry date picked for a validity alert. */
  validity?: Date;
  setValidity(day?: Date): void;
  /** The product decides on the label model, not the user. */
  autoSelectLabel?: boolean;
}

/**
 * A card for everything that can be asked for a product: a task, a label, a price change. Other modules show them, too.
 */
export default function MaterialTaskButtons(props: TaskButtonsProps) {
  const profile = useProfile();
  const { push } = useNavigation();
  const { setConfirmTaskModal, validity, setValidity } = props;
  // `sap` switches all cards on and off, not only the one for price changes.
  if (!MODULES_STATUS.sap || !profile.hasPermByName(PERMISSIONS.TASK_MANAGEMENT)) return null;

  // Stores of the banner Dorsavine don't print on mobile printers.
  const offersMobilePrint = props.showMobile && bannerOf(profile.store?.Loja)?.logo !== 'dorsavine';
  return (
    <XBox gap="m">
      {visibleEntries(TASK_CARDS, { ...profile, host: props }).map((card) => {
        // "av" is an expiry alert, "ee" a shelf label. Cards that open a page raise no task themselves.
        const kind = card.open ? undefined : card.raises;
        return (
          <XCollapseCard key={card.title} title={card.title}>
            <XBox gap="m">
              {card.text && (
                <XText fontSize={12} color="dim">
                  {card.text}
                </XText>
              )}
              {kind === 'av' && (
                <XDatepickerInput
                  type="single"
                  format="dd/mm/yyyy"
                  title="Data de Validade"
                  subtitle="Selecione a data de validade do produto"
                  placeholder="Selecione..."
                  confirmText="Confirmar"
                  required
                  value={validity}
                  onChange={setValidity}
                />
              )}
              <XButton
                text={card.button}
                disabled={kind === 'av' && !validity}
                onClick={() =>
                  card.open
                    ? push(card.open.path, { data: card.open.data(props) })
                    : setConfirmTaskModal(card.raises)
                }
              />
              {kind === 'ee' && offersMobilePrint && <MobilePrint {...props} />}
            </XBox>
          </XCollapseCard>
        );
      })}
    </XBox>
  );
}
