import type { PermissionText } from '@mobile/ondra-br-common-components';
import {
  type BucketKey,
  CENTER_KINDS,
  type CenterKind,
  type KindRule,
  listCenterKinds,
} from './center-kinds';

/** Which tasks of one kind go into one bucket. */
export interface BucketRule extends KindRule {
  bucket: BucketKey;
  type: CenterKind;
}

export const BUCKET_RULES: BucketRule[] = listCenterKinds().flatMap((type) =>
  CENTER_KINDS[type].rules.map((rule) => ({ bucket: type, type, ...rule })),
);

/** A user with one of these rights sees at least one of the buckets. */
export const permissionsForBuckets = (...buckets: BucketKey[]): PermissionText[] =>
  BUCKET_RULES.filter(({ bucket }) => buckets.includes(bucket)).flatMap(
    ({ anyPermission }) => anyPermission ?? [],
  );
