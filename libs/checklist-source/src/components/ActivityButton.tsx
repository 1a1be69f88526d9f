import { XBox, XButton, XCard, XIcon, XText } from '@team_tovi/kelpa';
import type { ReactNode } from 'react';
import styles from './ActivityButton.module.css';
import { ActivityPhoto } from './ActivityPhoto';
import { Observation } from './Observation';
import { usePhotoUrls } from './use-photo-urls';

interface RowProps {
  /** Its place in the list, from 1. */
  order: number;
  label?: string;
  category?: string;
  /** How it was answered. */
  answerMark?: ReactNode;
}

interface Props extends RowProps {
  /** "simple" opens the activity. "compound" first unfolds its answer in place, with a button that opens it. */
  variant?: 'simple' | 'compound';
  onClick(): void;
  isUnfolded?: boolean;
  onToggle?(): void;
  /** Names of stored photos. */
  images?: string[];
  observation?: string;
}

const Row = ({ order, label, category, answerMark, chevron }: RowProps & { chevron: string }) => (
  <XBox orientation="horizontal" gap="m">
    <span className={styles.order}>{order}</span>
    <span className={styles.texts}>
      <XText weight="bold" fontSize={11}>
        {label}
      </XText>
      {category && (
        <XText color="medium" fontSize={12}>
          {category}
        </XText>
      )}
    </span>
    {answerMark}
    <XIcon name={chevron} size="s" color="dim" />
  </XBox>
);

/** A row in a list of activities. */
export function ActivityButton({ variant = 'simple', ...props }: Props) {
  if (variant === 'compound') return <UnfoldingActivity {...props} />;
  const { onClick, ...row } = props;
  return (
    <XCard onClick={onClick}>
      <Row {...row} chevron="chevron-right-outline" />
    </XCard>
  );
}

function UnfoldingActivity(props: Omit<Props, 'variant'>) {
  const { images, observation, onClick, isUnfolded, onToggle, ...row } = props;
  const photos = usePhotoUrls(images);
  return (
    <XCard>
      <XBox gap="m">
        <XBox onClick={onToggle}>
          <Row {...row} chevron="chevron-down-outline" />
        </XBox>
        {isUnfolded && (
          <>
            {photos.length > 0 && <ActivityPhoto images={photos} preventOpen />}
            {observation && <Observation text={observation} color="medium" />}
            <XButton type="outline" size="xl" text="Ver detalhe da atividade" onClick={onClick} />
          </>
        )}
      </XBox>
    </XCard>
  );
}
