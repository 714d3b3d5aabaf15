/*
 * Checks which icons a tag shows and when it acts as a button.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { Icon, IconName, Tag, TagType, type TagProps } from '../..';

// Success shows its checkmark even if another icon is passed, while `true` without a type shows
// none.
test.each<[TagProps, IconName[]]>([
  [{ type: TagType.Information, leftIcon: true }, [IconName.Info2]],
  [{ type: TagType.Neutral, leftIcon: IconName.Edit }, [IconName.Edit]],
  [{ type: TagType.Success, leftIcon: IconName.Edit }, [IconName.Checkmark]],
  [{ type: TagType.Error }, []],
  [{ leftIcon: true }, []],
])('a tag with the properties %j shows the icons %j', (props, icons) => {
  render(<Tag label="Gold" {...props} />);
  expect(screen.UNSAFE_queryAllByType(Icon).map((icon) => icon.props.name)).toEqual(icons);
  expect(screen.queryByRole('button')).toBeNull();
});

test('pressing anywhere on a removable tag calls onClosePress', async () => {
  const onClosePress = jest.fn();
  render(<Tag label="Gold" type={TagType.Neutral} onClosePress={onClosePress} />);
  await userEvent.press(screen.getByRole('button', { name: 'Gold' }));
  // The inner empty array means that the handler is called without arguments, not even the press
  // event.
  expect(onClosePress.mock.calls).toEqual([[]]);
});
