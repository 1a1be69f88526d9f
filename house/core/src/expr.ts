import { isNativePhone, platformName } from '@mobile/platform';

type Callback = () => unknown;

const when = (holds: () => boolean) => (callback: Callback) => void (holds() && callback());

/** Each of these runs its callback at once if the app is on that platform, and otherwise never. */
export const Expr = {
  whenInNativePhone: when(isNativePhone),
  whenNotInNativePhone: when(() => !isNativePhone()),
  whenAndroid: when(() => platformName() === 'android'),
  whenIos: when(() => platformName() === 'ios'),
};
