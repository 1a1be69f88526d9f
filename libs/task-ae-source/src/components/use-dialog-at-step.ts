import { useState } from 'react';

type DialogName = 'send' | 'recount' | 'reject';

/** Which dialog about the task is open. The dialog closes by itself when a colleague moves the task to another step. */
export function useDialogAtStep(step?: string) {
  const [opened, setOpened] = useState<{ dialog: DialogName; step?: string }>();
  return {
    openDialog: opened?.step === step ? opened?.dialog : undefined,
    setOpenDialog: (dialog: DialogName) => setOpened({ dialog, step }),
    closeDialog: () => setOpened(undefined),
  };
}
