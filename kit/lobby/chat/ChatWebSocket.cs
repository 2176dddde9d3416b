namespace WebSocketChat;

/// <summary>
/// The connection to the chat server. Once asked for, it is made again after every end. All it announces comes on the main
/// thread.
/// </summary>
public sealed class ChatWebSocket : Singleton<ChatWebSocket>
{
    public const string AddressSetting = "chatUrl";
    public const string EchoSetting = "chatEchoUrl";

    const float ProbeSeconds = 3, FirstPauseSeconds = 3, LongestPauseSeconds = 60;

    public Action<List<MessageData>>? OnMessageReceived;

    /// <summary>Hears the outcome of the first attempt, and then every change.</summary>
    public Action<bool>? OnServerReady;

    readonly SocketClient webSocket = new("");
    TaskCompletionSource? receiving;
    float pause = FirstPauseSeconds;
    bool? announced;
    bool _isConnect, _activeCheckConnection, isConnecting, isProbing, echoIsSilent;

    public static bool HasAddress => SocketClient.IsAddress(url);

    /// <summary>The connection is open, and the echo service, if there is one, has not fallen silent.</summary>
    public bool IsServerReady => _isConnect && !echoIsSilent;

    static string url => AppSettings.Text(AddressSetting);

    public void ConnectWebSocket()
    {
        if (!HasAddress)
            return;

        Reconnect();
        if (!_activeCheckConnection)
            Every(ProbeSeconds, CheckConnection, realTime: true);
        _activeCheckConnection = true;
        CheckConnection();
    }

    /// <summary>The status comes when the message has gone out, or couldn't.</summary>
    public void MessageSent(MessageData messageData, Action<MessageStatus>? onMessageStatus) => When(
        Send(Records.ToJson(messageData)),
        sent => onMessageStatus?.Invoke(sent ? MessageStatus.IsCompleted : MessageStatus.IsFaulted));

    /// <summary>A call during an attempt joins it. Receiving starts by itself.</summary>
    public Task<bool> Connect(string uri)
    {
        webSocket.Url = uri;
        return webSocket.Connect();
    }

    public Task<bool> Send(string message) => webSocket.Send(message);

    /// <summary>The receiving of the open connection, which ends when the connection does.</summary>
    public Task Receive() => receiving?.Task ?? Task.CompletedTask;

    /// <summary>Finds out whether the echo service can be reached. Without its address nothing happens.</summary>
    public void CheckConnection()
    {
        string echo = AppSettings.Text(EchoSetting);
        if (isProbing || !SocketClient.IsAddress(echo))
            return;

        isProbing = true;
        When(Probe(echo), answered =>
        {
            bool isBack = answered && echoIsSilent;
            (isProbing, echoIsSilent) = (false, !answered);
            if (isBack)
                Reconnect();
            if (_isConnect || !answered)
                Announce();
        });
    }

    protected override void OnCreated()
    {
        webSocket.Opened += () => OnMainThread(Opened);
        webSocket.Received += Read;
        webSocket.Closed += _ => OnMainThread(Ended);
    }

    protected override void OnDestroyed()
    {
        webSocket.Dispose();
        receiving?.TrySetResult();
        Log.Info("WebSocket closed.");
    }

    static async Task<bool> Probe(string address)
    {
        using var probe = new SocketClient(address);
        return await probe.Connect().ConfigureAwait(false);
    }

    void Reconnect()
    {
        if (_isConnect || isConnecting)
            return;

        CancelCalls(Reconnect);
        isConnecting = true;
        When(Connect(url), opened =>
        {
            Log.Info($"Chat connection opened: {opened}");
            if (!opened)
                Ended();
        });
    }

    void Opened()
    {
        (_isConnect, isConnecting, pause) = (true, false, FirstPauseSeconds);
        receiving = new();
        Announce();
    }

    void Ended()
    {
        _isConnect = isConnecting = false;
        receiving?.TrySetResult();
        After(pause, Reconnect, realTime: true);
        pause = MathF.Min(2 * pause, LongestPauseSeconds);
        Announce();
    }

    /// <summary>On the socket's thread, so that reading a long history costs no frame.</summary>
    void Read(string frame)
    {
        if (!Records.TryFromJson<MessageDataList>($"{{\"MessageDatas\":{frame}}}", out var list))
        {
            Log.Warning("A chat frame that is no list of messages was skipped");
            return;
        }

        list.MessageDatas.RemoveAll(message => message == null);
        list.MessageDatas.ForEach(message => message.Shorten());
        OnMainThread(() => OnMessageReceived?.Invoke(list.MessageDatas));
    }

    void Announce()
    {
        if (announced == IsServerReady)
            return;

        announced = IsServerReady;
        OnServerReady?.Invoke(IsServerReady);
    }

    void When(Task<bool> task, Action<bool> then) =>
        task.ContinueWith(done => OnMainThread(() => then(done.Result)), TaskScheduler.Default);

    void OnMainThread(Action work) => MainThread.Post(() =>
    {
        if (IsAlive)
            work();
    });
}
