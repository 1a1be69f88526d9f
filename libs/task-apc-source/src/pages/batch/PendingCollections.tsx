import { XBody, XBox, XCard } from '@team_tovi/kelpa';
import type { ICollection } from '../../collection/collections';

interface PendingCollectionsProps {
  collections: ICollection[];
  /** Goes on noting prices at this competitor. */
  continueAt(collection: ICollection): void;
}

/** The competitors with unsent items. */
export const PendingCollections = ({ collections, continueAt }: PendingCollectionsProps) => (
  <XBody>
    <XBox gap="s">
      {collections.map((collection) => (
        <XCard
          key={`${collection._id} ${collection.description}`} // unlisted competitors share one id
          title={collection.description}
          count={collection.itens.length}
          onClick={() => continueAt(collection)}
        />
      ))}
    </XBox>
  </XBody>
);
