import { isNativePhone, platformName } from '@mobile/platform';

type Callback = () => unknown;

const when = (holds: () => boolean) => (callback: Callback) => void (holds() && callback());

/** Each runs its callback only on that platform. */
export const Expr = {
  whenInNativePhone: when(isNativePhone),
  whenNotInNativePhone: when(() => !isNativePhone()),
  whenAndroid: when(() => platformName() === 'android'),
  whenIos: when(() => platformName() === 'ios'),
};
