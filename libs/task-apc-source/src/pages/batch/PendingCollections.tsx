import { XBody, XBox, XCard } from '@team_tovi/kelpa';
import type { ICollection } from '../../collection/collections';

interface PendingCollectionsProps {
  collections: ICollection[];
  resume(collection: ICollection): void;
}

/** The competitors that still have items to send. A tap goes on with one of them. */
export const PendingCollections = ({ collections, resume }: PendingCollectionsProps) => (
  <XBody>
    <XBox gap="s">
      {collections.map((collection) => (
        <XCard
          key={`${collection._id} ${collection.description}`}
          title={collection.description}
          count={collection.itens.length}
          onClick={() => resume(collection)}
        />
      ))}
    </XBox>
  </XBody>
);
