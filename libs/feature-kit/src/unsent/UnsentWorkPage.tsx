import {
  XBody,
  XBox,
  XCardApprove,
  XEmptyState,
  XFloatButton,
  XHeader,
  XModal,
  XPage,
} from '@team_tovi/kelpa';
import { type ComponentProps, type ReactNode, useLayoutEffect, useState } from 'react';
import { useGoBack } from '../navigation';
import { notify } from '../notify';

type CardProps = ComponentProps<typeof XCardApprove>;

/** Asked before something is done with a piece of work. `run` does it. */
interface Confirmation<Work> {
  title(work: Work): string;
  subtitle(work: Work): string;
  yes: string;
  run(work: Work): unknown;
}

interface UnsentWorkPageProps<Work> {
  title: string;
  storeId: string;
  /** Missing until the device has been read. */
  works?: Work[];
  /** Said of a store that has nothing unsent. */
  emptyText: string;
  card(work: Work): Pick<CardProps, 'title' | 'header' | 'infoRow' | 'goToDetail'>;
  edit?(work: Work): void;
  send: Confirmation<Work>;
  remove: Omit<Confirmation<Work>, 'yes'> & { done: string; failed: string };
  newButton: { icon: string; label: string; run(): unknown };
  /** Closes the piece of work that is open: coming to this page leaves it. */
  closeOpenWork(): void;
  children?: ReactNode;
}

/** What a store has prepared on the device and not sent yet. */
export function UnsentWorkPage<Work extends { id: number }>(props: UnsentWorkPageProps<Work>) {
  const { storeId, works, edit, send, remove, newButton, closeOpenWork } = props;
  const [asked, setAsked] = useState<{ question: Confirmation<Work>; work: Work }>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: each store has something open of its own
  useLayoutEffect(closeOpenWork, [closeOpenWork, storeId]);

  const removal: Confirmation<Work> = {
    ...remove,
    yes: 'Sim, excluir',
    async run(work) {
      try {
        await remove.run(work);
        notify('success', remove.done);
      } catch {
        notify('error', remove.failed);
      }
    },
  };
  const buttonsOf = (work: Work): CardProps['buttons'] => [
    {
      icon: 'check-outline',
      label: 'Enviar',
      type: 'solid',
      onClick: () => setAsked({ question: send, work }),
    },
    ...(edit
      ? [
          {
            icon: 'edit-2-outline',
            label: 'Editar',
            type: 'tonal' as const,
            onClick: () => edit(work),
          },
        ]
      : []),
    {
      icon: 'trash-outline',
      label: 'Excluir',
      type: 'tonal',
      onClick: () => setAsked({ question: removal, work }),
    },
  ];
  return (
    <XPage>
      <XHeader title={props.title} onBack={useGoBack()} tags={[{ text: storeId, type: 'text' }]} />
      <XBody isFull={works?.length === 0}>
        {works?.length === 0 ? (
          <XEmptyState
            centered
            type="up-to-date"
            title="Tudo em ordem"
            subtitle={props.emptyText}
          />
        ) : (
          <XBox gap="m">
            {works?.map((work) => (
              <XCardApprove
                key={work.id}
                border="shadow"
                {...props.card(work)}
                buttons={buttonsOf(work)}
              />
            ))}
          </XBox>
        )}
      </XBody>
      <XFloatButton
        icon={newButton.icon}
        size="l"
        label={newButton.label}
        onClick={() => newButton.run()}
      />
      <XModal
        visible={asked !== undefined}
        size="auto"
        title={asked?.question.title(asked.work)}
        subtitle={asked?.question.subtitle(asked.work)}
        actions={[{ key: '', text: asked?.question.yes ?? '', type: 'solid' }]}
        onActionClick={() => {
          setAsked(undefined);
          void asked?.question.run(asked.work);
        }}
        onClose={() => setAsked(undefined)}
      />
      {props.children}
    </XPage>
  );
}
