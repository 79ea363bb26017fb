import type { ComponentProps } from 'react';
import intro1 from '@/common/img/intro1.webp';
import ProfileImage from '@/profile/avatar/ProfileImage';
import { Example, Row } from '../Example';
import { WithState } from '../WithState';

type EditableImageProps = Pick<
  ComponentProps<typeof ProfileImage>,
  'showPlus' | 'showAddText' | 'isSquadBadge'
>;

const EditableImage = (props: EditableImageProps) => (
  <WithState<string | null> name="ProfileImage" initialValue={null}>
    {(path, change) => (
      <ProfileImage
        {...props}
        allowEdit
        image={path === null ? null : { uri: path }}
        onImageChanged={change}
      />
    )}
  </WithState>
);

export const ProfileImageSection = () => (
  <>
    <Example name="ProfileImage: with a picture, without one, a coach, a badge">
      <Row>
        <ProfileImage image={intro1} />
        <ProfileImage />
        <ProfileImage image={intro1} isCoach />
        <ProfileImage isSquadBadge />
        <ProfileImage image={intro1} imageSize={96} isCoach />
      </Row>
    </Example>
    <Example name="ProfileImage: editable">
      <Row>
        <EditableImage />
        <EditableImage showPlus />
        <EditableImage showPlus showAddText />
        <EditableImage isSquadBadge />
      </Row>
    </Example>
  </>
);
