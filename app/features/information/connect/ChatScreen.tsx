import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '../../../components/common/basics/Button';
import { Text } from '../../../components/common/basics/Text';
import { inputText } from '../../../components/common/forms/FieldFrame';
import { Header } from '../../../components/common/frames/Header';
import type { ScreenProps } from '../../../core/navigation';
import { useStores } from '../../../core/stores';
import { FontSizes, palette, Specs, spacing } from '../../../core/theme';
import { Photo } from '../Photo';

/** A conversation. */
export const ChatScreen = observer(({ navigation }: ScreenProps) => {
  const { ConnectStore } = useStores();
  const { bottom } = useSafeAreaInsets();
  const [message, setMessage] = useState('');
  const list = useRef<ScrollView>(null);
  const send = () => {
    ConnectStore.sendMessage(message);
    setMessage('');
  };
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      <Header navigation={navigation} connect />
      <ScrollView
        ref={list}
        role="list"
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
        contentContainerStyle={styles.messages}
      >
        {ConnectStore.chat.map(({ id, title }) => (
          <Message key={id} text={title} isOwn={id % 2 === 0} />
        ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing[3] }]}>
        <TextInput
          aria-label="Message"
          placeholder="Message"
          placeholderTextColor={palette.lightGrayPlaceholder}
          value={message}
          onChangeText={setMessage}
          onSubmitEditing={send}
          submitBehavior="submit"
          style={styles.input}
        />
        <Button preset="action" text="Send" onPress={send} />
      </View>
    </KeyboardAvoidingView>
  );
});

const Message = ({ text, isOwn }: { text: string; isOwn: boolean }) => (
  <View role="listitem" style={[styles.line, isOwn && styles.own]}>
    <Photo size={32} />
    <View style={[styles.bubble, isOwn && styles.ownBubble]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: palette.background, flex: 1 },
  messages: { gap: spacing[3], padding: spacing[4] },
  line: { alignItems: 'flex-end', flexDirection: 'row', gap: spacing[2] },
  own: { flexDirection: 'row-reverse' },
  bubble: {
    backgroundColor: palette.white,
    borderRadius: 12,
    maxWidth: '60%',
    minHeight: 36,
    minWidth: 36,
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[2],
  },
  ownBubble: { backgroundColor: '#dfe1e8' },
  text: { ...Specs.fontRegular, fontSize: FontSizes.fourTeen },
  footer: {
    alignItems: 'center',
    backgroundColor: palette.white,
    borderTopColor: palette.borderGrey,
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: spacing[3],
    padding: spacing[3],
  },
  input: {
    ...inputText,
    borderColor: palette.BORDER,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    minHeight: 48,
    minWidth: 0,
    paddingHorizontal: spacing[3],
  },
});
