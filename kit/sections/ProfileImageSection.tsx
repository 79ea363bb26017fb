import type { ComponentProps } from 'react';
import intro1 from '@/common/img/intro1.webp';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { Kept } from '../Kept';
import { Row, Specimen } from '../Specimen';

type ChangeableProps = Pick<ComponentProps<typeof ProfileImage>, 'showPlus' | 'showAddText' | 'isSquadBadge'>;

const Changeable = (props: ChangeableProps) => (
  <Kept<string | null> name="ProfileImage" start={null}>
    {(path, change) => (
      <ProfileImage
        {...props}
        allowEdit
        image={path === null ? null : { uri: path }}
        onImageChanged={change}
      />
    )}
  </Kept>
);

export const ProfileImageSection = () => (
  <>
    <Specimen name="ProfileImage: with a picture, without one, a coach, a badge">
      <Row>
        <ProfileImage image={intro1} />
        <ProfileImage />
        <ProfileImage image={intro1} isCoach />
        <ProfileImage isSquadBadge />
        <ProfileImage image={intro1} imageSize={96} isCoach />
      </Row>
    </Specimen>
    <Specimen name="ProfileImage: to be changed">
      <Row>
        <Changeable />
        <Changeable showPlus />
        <Changeable showPlus showAddText />
        <Changeable isSquadBadge />
      </Row>
    </Specimen>
  </>
);
