export { Avatar } from './people/Avatar';
export { Back } from './buttons/Back';
export { Button } from './buttons/Button';
export { Checkbox } from './choices/Checkbox';
export { Close } from './buttons/Close';
export {
  type CommunityAuthorizeRef,
  CommunityAuthorizeSheet,
} from './locale/CommunityAuthorizeSheet/CommunityAuthorizeSheet';
export { Header } from './headers/Header';
export { Icon } from './media/Icon';
export { InputRounded } from './inputs/InputRounded';
export { InputTitle } from './inputs/InputTitle';
export { InputValidation } from './inputs/InputValidation';
export { KeyboardAvoidingContent } from './layout/KeyboardAvoidingContent';
export { NavigationMountedView } from './layout/NavigationMountedView';
export { RadioButton } from './choices/RadioButton';
export { Row } from './layout/Row';
export { Select } from './choices/Select';
export { SeparatorLine } from './layout/SeparatorLine';
export { Spinner } from './feedback/Spinner';
export { StackUpAvatars } from './people/StackUpAvatars';
export { Switch } from './choices/Switch';
export { Text } from './text/Text';
export { Thumbnail } from './media/Thumbnail';
export { Title } from './text/Title';
export { UserNameCard } from './people/UserNameCard';
export { UserRating } from './people/UserRating';
