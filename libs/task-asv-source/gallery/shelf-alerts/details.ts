import apv from '@mobile/task-apv-source';
import are from '@mobile/task-are-source';
import rg from '@mobile/task-rg-source';
import asv from '../../src';

export const DETAILS = {
  apv: apv.ProductDetail,
  are: are.ProductDetail,
  asv: asv.ProductDetail,
  rg: rg.ProductDetail,
};

export type DetailKind = keyof typeof DETAILS;
