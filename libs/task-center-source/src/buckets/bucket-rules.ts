import type { PermissionText } from '@mobile/ondra-br-common-components';
import {
  type BucketKey,
  CENTER_KINDS,
  type CenterKind,
  centerKinds,
  type KindRule,
} from './center-kinds';

/** Says which tasks of one kind go into one bucket. */
export interface BucketRule extends KindRule {
  bucket: BucketKey;
  type: CenterKind;
}

/** The rules of all kinds in one list. A rule that names no bucket is for the one with the kind's name. */
export const BUCKET_RULES: BucketRule[] = centerKinds().flatMap((type) =>
  CENTER_KINDS[type].rules.map((rule) => ({ bucket: type, type, ...rule })),
);

/** The rights that open these buckets. A user with one of the rights sees at least one of the buckets. */
export const permissionsForBuckets = (...buckets: BucketKey[]): PermissionText[] =>
  BUCKET_RULES.filter(({ bucket }) => buckets.includes(bucket)).flatMap(
    ({ anyPermission }) => anyPermission ?? [],
  );
