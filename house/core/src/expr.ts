import { isNativePhone, platformName } from '@mobile/platform';

type Callback = () => unknown;

const createRunner = (holds: () => boolean) => (callback: Callback) => void (holds() && callback());

/** Each of these runs its callback at once if the app is on that platform, and otherwise never. */
export const Expr = {
  whenInNativePhone: createRunner(isNativePhone),
  whenNotInNativePhone: createRunner(() => !isNativePhone()),
  whenAndroid: createRunner(() => platformName() === 'android'),
  whenIos: createRunner(() => platformName() === 'ios'),
};
