import amv from '@mobile/task-amv-source';
import apv from '@mobile/task-apv-source';
import are from '@mobile/task-are-source';
import av from '@mobile/task-av-source';
import lp from '@mobile/task-lp-source';
import rg from '@mobile/task-rg-source';
import asv from '../../src';

/** The detail screens of all shelf alerts, as their modules share them. */
export const DETAIL_SCREENS = {
  amv: amv.ProductDetail,
  apv: apv.ProductDetail,
  are: are.ProductDetail,
  asv: asv.ProductDetail,
  av: av.ProductDetail,
  lp: lp.ProductDetail,
  rg: rg.ProductDetail,
};

export type DetailKind = keyof typeof DETAIL_SCREENS;
