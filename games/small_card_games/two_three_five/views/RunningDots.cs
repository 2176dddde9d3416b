namespace ThreeTwoFive;

/// <summary>The dots behind a notice that waits: one more each second, and then none again.</summary>
public sealed class RunningDots
{
    string message = "";
    float counter;

    /// <summary>The message with its dots. It is made anew only when it changes.</summary>
    public string Text { get; private set; } = "";

    public void Restart(string words) => (message, Text, counter) = (words, words, 0);

    public void Run(float speed, int totalDot)
    {
        counter = (counter + Clock.Delta * speed) % totalDot;
        if (Text.Length != message.Length + (int)counter)
            Text = message + new string('.', (int)counter);
    }
}
