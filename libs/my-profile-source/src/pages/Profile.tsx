import { logoOf, openEntry, useNavigation, visibleEntries } from '@mobile/feature-kit';
import { appVersion } from '@mobile/platform';
import portrait from '@phosphor-icons/core/duotone/user-duotone.svg?url';
import {
  XBody,
  XBox,
  XButton,
  XCard,
  XFooter,
  XHeader,
  XImage,
  XPage,
  XText,
} from '@team_tovi/kelpa';
import { useState } from 'react';
import buildWithLove from '../assets/build-with-love.svg?url';
import { LogoutModal } from '../components/LogoutModal';
import { Picture } from '../components/Picture';
import { StoreSelector } from '../components/StoreSelector';
import { useProfile } from '../contexts/use-profile';
import styles from './Profile.module.css';
import { PROFILE_MENU } from './profile-menu';

export function Profile() {
  const profile = useProfile();
  const navigation = useNavigation();
  const [isLeaving, setIsLeaving] = useState(false);

  return (
    <XPage>
      <XHeader title="Meu perfil" onBack={() => navigation.replace('/')} />
      <XBody>
        <div className={styles.person}>
          <Picture src={portrait} alt="" />
          <StoreSelector size="m" logo={logoOf(profile.store?.Loja)} />
          <div>
            <XText fontSize={8} weight="bold" textAlign="center">
              {profile.userName}
            </XText>
            <XText fontSize={11} color="dim" textAlign="center">
              {profile.userEmail}
            </XText>
          </div>
        </div>
        <XBox gap="m">
          {visibleEntries(PROFILE_MENU, profile).map((entry) => (
            <XCard
              key={entry.title}
              {...entry.picture}
              title={entry.title}
              border="shadow"
              size="s"
              chevron
              onClick={() => openEntry(entry, profile, navigation)}
            />
          ))}
        </XBox>
      </XBody>
      <XFooter>
        <XButton text="Fechar sessão" type="outline" size="xl" onClick={() => setIsLeaving(true)} />
        <XImage src={buildWithLove} alt="Build with love" fullWidth className={styles.credit} />
        <XText fontSize={12} color="dim" textAlign="center">
          {appVersion}
        </XText>
      </XFooter>
      <LogoutModal
        visible={isLeaving}
        onClose={() => setIsLeaving(false)}
        onConfirm={() => profile.handleLogout(navigation)}
      />
    </XPage>
  );
}
