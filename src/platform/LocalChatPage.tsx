/*
 * Draws a support chat from a fixed greeting, the messages that `supportChat` returns, and a field
 * for a new message. The first reading and each sending go through `follow`, which puts the answer
 * in place of the whole list and updates the waiting and failure flags. Its result tells `send`
 * whether the field may be emptied. While an answer is awaited, nothing more can be sent.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { PageOverApp } from './PageOverApp';
import { ScrollView } from './ScrollView';
import { type ChatMessage, supportChat } from './supportChat';

/**
 * Put before the messages only when drawing, so it shows while they load and stays when an answer
 * replaces them.
 */
const GREETING: ChatMessage = { from: 'desk', text: 'Hello! How can we help you?' };

/** Local stand-in for the chat vendor's page, shown over the current screen. */
export default function LocalChatPage() {
  const [messages, setMessages] = useState<ChatMessage[]>([]);
  const [text, setText] = useState('');
  // Starts as true because the first reading begins as soon as the page is mounted. Until it has
  // ended, `send` returns early.
  const [isWaiting, setIsWaiting] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const list = useRef<ScrollView>(null);

  // Handles both outcomes, so the promise it returns fulfils with true or false even when the
  // request is rejected. That is why the effect below can drop it with `void`.
  const follow = (answer: Promise<ChatMessage[]>) =>
    answer.then(
      (all) => {
        // The answer is taken as the complete conversation. After a failed first reading, a
        // successful sending therefore brings the earlier messages too.
        setMessages(all);
        setIsWaiting(false);
        return true;
      },
      () => {
        setHasFailed(true);
        setIsWaiting(false);
        return false;
      },
    );
  useEffect(() => {
    void follow(supportChat.readMessages());
  }, []);

  const send = async () => {
    // A text of nothing but spaces becomes '' here and isn't sent.
    const written = text.trim();
    if (!written || isWaiting) return;
    setIsWaiting(true);
    // Hides the failure of the last attempt while this one runs. Nothing else resets this flag, so
    // a failed first reading stays visible until the next sending.
    setHasFailed(false);
    // A message that couldn't be sent stays in the field.
    if (await follow(supportChat.send(written))) setText('');
  };

  // `onContentSizeChange` scrolls to the end whenever a message, the spinner or the failure text
  // changes the height, so the newest entry stays in view. Messages are keyed by position, which
  // fits as long as new ones are added at the end. Those from 'employer' stand on the right, all
  // others on the left.
  return (
    <PageOverApp onClose={supportChat.close}>
      <View style={styles.page}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            Support chat
          </Text>
          <Pressable accessibilityRole="button" style={styles.button} onPress={supportChat.close}>
            <Text style={styles.buttonText}>Close</Text>
          </Pressable>
        </View>
        <ScrollView
          ref={list}
          style={styles.list}
          contentContainerStyle={styles.messages}
          onContentSizeChange={() => list.current?.scrollToEnd({ animated: false })}
        >
          {[GREETING, ...messages].map((message, position) => (
            <View key={position} style={[styles.message, message.from === 'employer' && styles.own]}>
              <Text style={[styles.text, message.from === 'employer' && styles.ownText]}>{message.text}</Text>
            </View>
          ))}
          {isWaiting && <ActivityIndicator accessibilityLabel="Loading" color="#4154af" />}
          {hasFailed && (
            <Text accessibilityLiveRegion="polite" style={styles.text}>
              The support desk can’t be reached. Please try again.
            </Text>
          )}
        </ScrollView>
        <View style={styles.writing}>
          <TextInput
            accessibilityLabel="Your message"
            placeholder="Your message"
            placeholderTextColor="#6b7080"
            value={text}
            style={styles.input}
            onChangeText={setText}
            onSubmitEditing={() => void send()}
          />
          <Pressable accessibilityRole="button" style={styles.button} onPress={() => void send()}>
            <Text style={styles.buttonText}>Send</Text>
          </Pressable>
        </View>
      </View>
    </PageOverApp>
  );
}

/**
 * `own` and `ownText` follow the general style in their arrays and so override its side and
 * colours. In a browser, `minWidth: 0` lets the text field become narrower than its natural width,
 * which keeps the Send button inside the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f4f5f9' },
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16, backgroundColor: '#4154af' },
  title: { flex: 1, fontSize: 20, fontWeight: '700', color: 'white' },
  button: { justifyContent: 'center', minHeight: 48, paddingHorizontal: 16, backgroundColor: '#4154af' },
  buttonText: { fontSize: 16, fontWeight: '500', color: 'white' },
  list: { flex: 1 },
  messages: { gap: 10, padding: 16 },
  message: { alignSelf: 'flex-start', maxWidth: '85%', padding: 12, borderRadius: 12, backgroundColor: 'white' },
  own: { alignSelf: 'flex-end', backgroundColor: '#4154af' },
  text: { fontSize: 16, lineHeight: 23, color: '#2b3044' },
  ownText: { color: 'white' },
  writing: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '#e1e4f2', backgroundColor: 'white' },
  input: { flex: 1, minWidth: 0, minHeight: 48, paddingHorizontal: 16, fontSize: 16, color: '#2b3044' },
});
