namespace QV;

// The way of rows to the server. Everything here blocks for the reply and belongs on a worker.
public sealed partial class StatsController
{
    // One post at a time: whoever finds the turn taken leaves its rows waiting for a later tick.
    readonly SemaphoreSlim m_stats_batch_dispatch_in_progress = new(1, 1);

    public long m_last_dispatch_time { get; private set; }

    public void OnTimerEventToDipatchStatsToServer() => TryFlushToServer(null);

    /// <summary>Posts the queues of every finished counter file as one batch, under the controller's own player id.</summary>
    public void TryFlushToServer(string? _pid)
    {
        if (MayFlush())
            PostQueues(GetStaticStatsPrefix(), FinishedFileGroups(), waitForTurn: false);
    }

    public void tryFlushingImmediateCounterStatsToServer(string data)
    {
        KeepImmediateRows(data);
        PostImmediateRows();
    }

    public void tryFlushingOpenStatsToServer(string url, List<Dictionary<string, string>> postValues)
    {
        List<string>? unsent = [.. postValues.Select(entry => entry[HttpOpenStatsUtil.Field])];
        InTurn(() => unsent = httpOpenStatsUtil.HttpPostOpenStats(url, postValues, ""));
        unsent?.ForEach(m_stats_open_queue.Enqueue);
    }

    public List<Dictionary<string, string>> RetriveAndDequeueAllOpenStatsQueue() =>
        RetriveAndDequeAllQueueEntries(m_stats_open_queue)
            .ConvertAll(row => new Dictionary<string, string> { [HttpOpenStatsUtil.Field] = row });

    public void Set_m_stats_batch_dispatch_in_progress(bool value)
    {
        m_stats_batch_dispatch_in_progress.Wait(0);
        if (!value)
            m_stats_batch_dispatch_in_progress.Release();
    }

    public void Set_m_last_dispatch_time(long value) => m_last_dispatch_time = value;

    /// <summary>A file is deleted whole, so the queues of the one that is still being filled stay behind.</summary>
    List<KeyValuePair<int, CounterQueue>> FinishedFileGroups() =>
        QueuesBelow(static current => current - current % StatsFileHandler.QueuesPerFile);

    void PostQueues(string prefix, List<KeyValuePair<int, CounterQueue>> queues, bool waitForTurn)
    {
        InTurn(PostUnsent, waitForTurn);

        void PostUnsent()
        {
            queues.RemoveAll(numbered => numbered.Value.isUploadedToServer);
            var batch = string.Concat(queues.Select(numbered => BatchText(numbered.Value)));
            if (batch == "" || Post(prefix + batch))
                Forget(queues);
        }
    }

    void Forget(List<KeyValuePair<int, CounterQueue>> posted)
    {
        lock (filesGate)
        {
            foreach (var (number, queue) in posted)
            {
                queue.isUploadedToServer = true;
                if (queue.filePath != null)
                    Utility.DeleteFile(queue.filePath);
                lock (rowsGate)
                    dictOfCounterQueues.Remove(number);
            }
        }
    }

    void PostOpenRows()
    {
        if (RetriveAndDequeueAllOpenStatsQueue() is { Count: > 0 } entries)
            tryFlushingOpenStatsToServer(GlobalVariables.STATS_SERVER_URL, entries);
    }

    void PostImmediateRows()
    {
        // The two timers often tick together: an idle disk tick must not take the upload's turn.
        if (Volatile.Read(ref m_stats_immediate_counter_stat) == "")
            return;

        InTurn(() =>
        {
            var rows = TakeImmediateRows();
            if (rows == "" || Post($"{GetStaticStatsPrefix()}|{rows}"))
                return;

            lock (rowsGate)
                m_stats_immediate_counter_stat = JoinRows(rows, m_stats_immediate_counter_stat);
        });
    }

    void KeepImmediateRows(string rows)
    {
        lock (rowsGate)
            m_stats_immediate_counter_stat = JoinRows(m_stats_immediate_counter_stat, rows);
    }

    string TakeImmediateRows()
    {
        lock (rowsGate)
            return Interlocked.Exchange(ref m_stats_immediate_counter_stat, "");
    }

    bool Post(string batch) => httpCounterStatsUtil.HttpPostCounterStatsAsync(batch, GlobalVariables.STATS_SERVER_URL);

    void InTurn(Action post, bool waitForTurn = false)
    {
        if (!m_stats_batch_dispatch_in_progress.Wait(waitForTurn ? Timeout.Infinite : 0))
            return;

        try
        {
            post();
        }
        finally
        {
            Set_m_stats_batch_dispatch_in_progress(false);
        }
    }

    static string JoinRows(string first, string second) => first == "" || second == "" ? first + second : $"{first}|{second}";
}
