import { HalvornText, HeaderBrandedView, HeaderView } from 'ui-components';
import HeadingCard from '@/common/cards/HeadingCard';
import runvikLogo from '@/common/img/runvik_text_logo.png';
import { Example } from '../Example';
import { reportPress } from '../reports';

const buttons = {
  lightTheme: true,
  leftIcon: 'icon24PxArrowLeftBack',
  leftIconFunc: reportPress('left'),
  rightIcon: 'icon24PxFilter',
  rightIconFunc: reportPress('right'),
} as const;

export const HeaderSection = () => (
  <>
    <Example name="HeaderView, ScreenHeader" isWide>
      <HeaderView {...buttons} headerText="Sessions" />
      <HeaderView {...buttons} headerText="CONTRAT DE LICENCE UTILISATEUR FINAL" />
      <HeaderView {...buttons} headerText="A filter is on" showFilterBadge />
      <HeaderView {...buttons} headerText="Only left" isRightHidden />
      <HeaderView {...buttons} showCenterImage image={runvikLogo} imageStyle={{ width: 120, height: 15 }} />
    </Example>
    <Example name="HeaderView for a white screen" isWide isOnWhite>
      <HeaderView {...buttons} lightTheme={false} headerText="Sessions" />
    </Example>
    <Example name="HeaderBrandedView" isWide>
      <HeaderBrandedView rightIcon="settings-cog" rightIconFunc={reportPress('right')} />
    </Example>
    <Example name="HeadingCard">
      <HeadingCard headingText="Plain">
        <HalvornText style={{ padding: 16 }}>Content</HalvornText>
      </HeadingCard>
      <HeadingCard headingText="With a back button" hasBackButton />
      <HeadingCard headingText="With a close button" hasCloseButton closeCallback={reportPress('close')} />
    </Example>
  </>
);
