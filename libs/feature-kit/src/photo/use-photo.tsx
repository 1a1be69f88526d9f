import { CameraShot } from '@mobile/ondra-br-common-components';
import { compressPhoto, toBase64 } from '@mobile/platform';
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { type FormId, photoDrafts } from '../drafts/form-drafts';
import { useDraft } from '../drafts/use-draft';
import { fetchOnce } from '../fetch-once';
import { notify } from '../notify';
import { type IsLatest, takeLatest } from '../take-latest';
import { ensureCameraPermission } from './ensure-camera-permission';
import { deletePhoto, fetchPhotoAddress, type PhotoPlace, storePhoto } from './stored-photos';
import { usePhotoLibrary } from './use-photo-library';

interface PhotoField extends PhotoPlace {
  /** The photo is stored while the user goes on with the form, or by `send` with the rest of it. */
  upload: 'at once' | 'on sending';
  /**
   * The stored photo's name, which the form keeps to show the photo again when it opens. For `at once` alone, as are
   * the next two members.
   */
  stored?: string;
  setStored?(name: string | undefined): void;
  /** Called in place of `deletePhoto` where a record that was saved before may still name the photo. */
  discard?(name: string): void;
  /** Under this id a photo that isn't stored yet lies on the device, and outlives the app. */
  draft?: FormId;
  /** The photo of a form that was saved on the device and is opened again. */
  pendingPhoto?: KeptPhoto;
}

/** Lies on the device until it is stored. */
export interface KeptPhoto {
  base64: string;
  type: string;
  /** Its name, if it is stored already but its form still has to be sent. */
  name?: string;
}

interface Photo {
  /** Missing for a photo that the form has from the storage. */
  file?: Blob;
  /** The photo was taken before the page was opened, and still had to be stored. */
  isFromBefore?: boolean;
  /** The name under which it is stored. */
  name?: string;
  /** Where it can be seen. */
  address?: string;
  /** Its copy on the device, if it is stored with the rest of the form. */
  copy?: KeptPhoto;
}

interface PhotoControls {
  /** For `XImageUploader`. */
  uploader: {
    files: { name: string; status: 'uploading' | 'completed'; removable: true; urlImg?: string }[];
    disabled: boolean;
    onCamera(): Promise<void>;
    onLibrary(): Promise<void>;
    /** While a picture of the library is still to come, gives up that alone, and the photo before it stays. */
    onRemove(): void;
  };
  /** The camera, while it is open. The page then shows it in place of everything else. */
  camera?: ReactNode;
  /** A picture of the library is still to come. */
  isPicking: boolean;
  /** The photo was taken since the page was opened. */
  isNew: boolean;
  /** There is a photo, and nothing is on its way. */
  isReady: boolean;
  address?: string;
  /** The photo on the device that is still to be stored. */
  kept: KeptPhoto | null;
  /**
   * Stores the photo, or waits until it is stored, and gives its name: empty without a photo, missing after a failure,
   * of which the user was told.
   */
  send(): Promise<string | undefined>;
}

const fetchAddress = (name: string) =>
  fetchOnce({ because: 'The address lasts longer than the form is open' }, (readFrom) =>
    fetchPhotoAddress(readFrom, name),
  );

const UPLOAD_FAILED = 'Não foi possível salvar a foto. Tente novamente.';
const ADDRESS_FAILED = 'Não foi possível buscar a foto. Tente novamente.';

/**
 * A photo as proof on a form: taken or chosen, made smaller, stored, and shown.
 * A new photo is `newPhoto` while it is made smaller and, with `at once`, stored. Until then the form still has the one
 * before it (`readyPhoto`), and keeps that if the storing fails or the user removes the new one. `kept` is the device's
 * copy of the newest photo that isn't stored.
 */
export function usePhoto(field: PhotoField): PhotoControls {
  const latestField = useRef(field);
  latestField.current = field;
  const [readyPhoto, setReadyPhoto] = useState<Photo>();
  const [newPhoto, setNewPhoto] = useState<Photo>();
  const photo = newPhoto ?? readyPhoto;
  const [isShooting, setShooting] = useState(false);
  const [kept, setKept] = useDraft<KeptPhoto | null>(field.draft, null, photoDrafts);

  /**
   * Shows a placeholder, and then the photo that `find` gives, unless the user has removed or replaced it meanwhile.
   */
  const [show] = useState(() =>
    takeLatest(async (isLatest, find: (isLatest: IsLatest) => Promise<Photo | undefined>) => {
      setNewPhoto({});
      const found = await find(isLatest);
      if (isLatest()) {
        setNewPhoto(undefined);
        if (found) setReadyPhoto(found);
      }
      return found;
    }),
  );
  const currentUpload = useRef<ReturnType<typeof show>>(undefined);
  const hasLeft = useRef(false);
  useEffect(() => {
    hasLeft.current = false;
    return () => {
      hasLeft.current = true;
    };
  }, []);

  /**
   * Makes a taken photo smaller and keeps it on the device. Then stores it, unless that waits for the form. Gives nothing
   * if the storing fails, or if the photo was removed or replaced meanwhile.
   */
  const storeTaken = (picture: KeptPhoto, isFromBefore: boolean) =>
    show(async (isLatest) => {
      const file = await compressPhoto(picture.base64, picture.type);
      const draftBase64 = latestField.current.draft && (await toBase64(file));
      const copy = draftBase64 ? { ...picture, base64: draftBase64, type: file.type } : undefined;
      if (copy && isLatest()) await setKept(copy);
      if (!isLatest()) return undefined;
      const taken = { file, isFromBefore, name: picture.name };
      if (latestField.current.upload === 'on sending') return { ...taken, copy };
      setNewPhoto(taken);

      const name = await storePhoto(file, latestField.current);
      const address = name && (await fetchAddress(name));
      const { stored, setStored, discard = deletePhoto } = latestField.current;
      if (!isLatest()) {
        if (name) discard(name);
        return undefined;
      }
      if (!address) {
        // The copy on the device stays: if the app ends now, the photo is stored when the form opens again.
        if (!hasLeft.current) notify('error', name ? ADDRESS_FAILED : UPLOAD_FAILED);
        return undefined;
      }
      if (stored) discard(stored);
      // At once: a tap before the next render would send the form without its photo.
      flushSync(() => setStored?.(name));
      if (copy) setKept(null);
      return { ...taken, name, address };
    });
  async function showTaken(picture: KeptPhoto, isFromBefore = false) {
    const run = storeTaken(picture, isFromBefore);
    currentUpload.current = run;
    await run;
    if (currentUpload.current === run) currentUpload.current = undefined;
  }

  const { isPicking, pick, cancelPick } = usePhotoLibrary(
    // Called a PNG whatever it is: browsers go by the picture itself.
    (base64) => void showTaken({ base64, type: 'image/png' }),
  );

  /** Shows the photo with which the form opens: one that is still to be stored, or else the stored one. */
  const showFirst = useEffectEvent(() => {
    const { stored, pendingPhoto } = field;
    const first = kept ?? pendingPhoto;
    if (first) void showTaken(first, true);
    if (!stored) return;
    // Sets the photo itself, unless a new one is ready by now.
    const showStored = async () => {
      const address = await fetchAddress(stored);
      // The user may have removed the photo, replaced it, or left.
      if (latestField.current.stored !== stored || hasLeft.current) return undefined;
      if (address) setReadyPhoto((shown) => shown ?? { name: stored, address });
      // While a new photo is being stored, the user would take this for its failure.
      else if (!currentUpload.current) notify('error', ADDRESS_FAILED);
      return undefined;
    };
    // `show` adds the placeholder, but would give up a first photo that is still being stored.
    void (first ? showStored() : show(showStored));
  });
  useEffect(() => showFirst(), []);

  const file = photo?.file;
  const [url, setUrl] = useState<string>();
  useEffect(() => {
    if (!file) return;
    const made = URL.createObjectURL(file);
    setUrl(made);
    return () => {
      URL.revokeObjectURL(made);
      setUrl(undefined);
    };
  }, [file]);

  const isLoading = isPicking || newPhoto !== undefined;
  const isReady = !isLoading && readyPhoto !== undefined;
  return {
    uploader: {
      files:
        photo || isPicking
          ? [
              {
                name: 'Foto',
                status: isLoading ? 'uploading' : 'completed',
                removable: true,
                urlImg: file ? url : photo?.address,
              },
            ]
          : [],
      disabled: isPicking,
      async onCamera() {
        if (await ensureCameraPermission()) setShooting(true);
      },
      onLibrary: pick,
      onRemove() {
        if (isPicking) return cancelPick();
        const { stored, setStored, discard = deletePhoto } = field;
        const isOnItsWay = currentUpload.current !== undefined;
        show.cancel();
        currentUpload.current = undefined;
        setNewPhoto(undefined);
        // Only a photo on its way goes. The one before it is shown again, and its copy replaces the newer one's.
        const { copy, name } = (isOnItsWay && readyPhoto) || {};
        if (kept) setKept(copy ? { ...copy, name } : null);
        if (isOnItsWay) return;
        setReadyPhoto(undefined);
        if (!stored) return;
        discard(stored);
        setStored?.(undefined);
      },
    },
    camera: isShooting && (
      <CameraShot
        goBack={() => setShooting(false)}
        onConfirm={(base64) => void showTaken({ base64, type: 'image/jpeg' })}
      />
    ),
    isPicking,
    isNew: photo?.file !== undefined && !photo.isFromBefore,
    isReady,
    address: photo?.address,
    kept,
    async send() {
      if (field.upload === 'at once') {
        return currentUpload.current ? (await currentUpload.current)?.name : (field.stored ?? '');
      }
      if (!photo?.file) return '';
      if (photo.name) return photo.name;
      const name = await storePhoto(photo.file, field);
      if (!name) {
        notify('error', UPLOAD_FAILED);
        return undefined;
      }
      setReadyPhoto((shown) => (shown === photo ? { ...shown, name } : shown));
      await setKept((picture) => picture && { ...picture, name });
      return name;
    },
  };
}
