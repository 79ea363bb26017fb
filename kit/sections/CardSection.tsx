import {
  ArrowDirection,
  CenterHorizontal,
  CenterView,
  HalvornButton,
  HalvornOneCard,
  HalvornText,
  Icon,
  LoginUserTypeCard,
  ProgressBar,
  Tag,
  TagSuccess,
} from 'ui-components';
import { getArrowDirectionColor } from 'ui-components/cards/ArrowDirection';
import CardContainer from '@/common/cards/CardContainer';
import TagInfo from '@/common/cards/TagInfo';
import { Example, Row } from '../Example';
import { reportPress } from '../reports';

const body = <HalvornText>9.8 km, 31 sprints, 29.4 km/h</HalvornText>;

export const CardSection = () => (
  <>
    <Example name="HalvornOneCard">
      <HalvornOneCard title="Last match">{body}</HalvornOneCard>
      <HalvornOneCard title="A title that needs more than one line to be read" icon={<Icon name="trash" />}>
        {body}
      </HalvornOneCard>
      <HalvornOneCard ignoreHeader>{body}</HalvornOneCard>
    </Example>
    <Example name="CardContainer: plain, shareable, with a button, below a banner" isWide>
      <CardContainer title="This week">{body}</CardContainer>
      <CardContainer title="This week" shareable>
        {body}
      </CardContainer>
      <CardContainer
        title="Top speed"
        cardButton={
          <HalvornButton textOnlyButton onPress={reportPress('card')}>
            All
          </HalvornButton>
        }
      >
        {body}
      </CardContainer>
      <CardContainer title="Pro match" proMatch>
        {body}
      </CardContainer>
    </Example>
    <Example name="LoginUserTypeCard" isWide>
      <LoginUserTypeCard
        titleText="Player"
        bodyText="See every session that your pod has recorded."
        primary
        buttonText="Sign in"
        buttonStyle={{ marginBottom: 24 }}
        buttonAction={reportPress('Sign in')}
        secondaryButton
        secondaryText="New here?"
        secondaryButtonText="Join"
        secondaryButtonAction={reportPress('Join')}
      />
      <LoginUserTypeCard
        titleText="Coach"
        bodyText="Follow your team while it plays."
        secondary
        orangeOutline
        buttonText="Sign in"
        buttonAction={reportPress('Sign in')}
        footerText="You will need <bold>an invitation</bold> from your club."
      />
    </Example>
    <Example name="Tag, TagSuccess, TagInfo">
      <Row>
        <Tag value="Friendly" />
        <Tag value="Away" rightIcon={<Icon name="icon24PxArrowRightForward" size={16} />} />
        <TagSuccess value="Synced" />
        <TagInfo text="New" icon={<Icon name="calendar" size={16} />} />
        <TagSuccess value="Spielvereinigung Unterhaching-Taufkirchen, Frauen" />
        <TagInfo text="pod15" ignoreUppercase icon={<Icon name="clone" size={16} />} />
      </Row>
    </Example>
    <Example name="ArrowDirection">
      <Row>
        {Object.values(ArrowDirection).map((direction) => (
          <Icon key={direction} name={direction} color={getArrowDirectionColor(direction)} />
        ))}
      </Row>
    </Example>
    <Example name="ProgressBar: 0, 42.5, 100">
      {[0, 42.5, 100].map((percent) => (
        <ProgressBar key={percent} progressPercent={percent} />
      ))}
    </Example>
    <Example name="CenterView, CenterHorizontal" height={120}>
      <CenterView>
        <Icon name="home" color="#101010" />
      </CenterView>
      <CenterHorizontal>{body}</CenterHorizontal>
    </Example>
  </>
);
