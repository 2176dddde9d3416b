namespace QV;

// The timers, and the way of closed queues to the disk.
public sealed partial class StatsController
{
    // Held by the disk pass and while posted queues are removed, so that no queue is written after its file was deleted.
    readonly Lock filesGate = new();
    readonly Lock holdGate = new();
    readonly ITimer dispatchTimer;
    readonly ITimer dispatchTimerToDisk;

    Action? DoOnDestroy;
    bool isCounterStatPaused;
    long counterResumeTimestamp = -1;
    bool isQuitting;

    public void EnableStatsTimers(bool isAppInForeground)
    {
        Schedule(dispatchTimer, dispatchTimeToServer);
        Schedule(dispatchTimerToDisk, dispatchTimeToDisk);

        void Schedule(ITimer timer, float seconds)
        {
            var period = isAppInForeground ? TimeSpan.FromSeconds(seconds) : Timeout.InfiniteTimeSpan;
            timer.Change(period, period);
        }
    }

    /// <summary>The disk tick: closes the current queue, writes the closed ones and retries what waits for a post.</summary>
    public void OnTimerEventForSavingToDisk()
    {
        AddNewQueueToListOfCounterQueues();
        TrySaveQueuesToDisk(pid);
        PostOpenRows();
        PostImmediateRows();
    }

    /// <summary>Writes the closed queues to their files. Until there is a player id they wait in memory.</summary>
    public void TrySaveQueuesToDisk(string? _pid)
    {
        if (MayFlush())
            WriteClosedQueues();
    }

    public string? trySaveToDiskWithParticularListIndex(string serializedCounterStats, string? _pid, int listIndex) =>
        statsFileHandler.FlushCounterStatsToDisk(serializedCounterStats, _pid, listIndex);

    public void OnAppKillOrBackgroundCallback()
    {
        SaveDiskQueueAndOpenStatsToDisk();
        DoOnDestroy?.Invoke();
    }

    public void SaveDiskQueueAndOpenStatsToDisk()
    {
        try
        {
            if (isQuitting)
                WriteEveryRow();
            else
                TrySaveQueuesToDisk(pid);

            if (string.Concat(RetriveAndDequeAllQueueEntries(m_stats_open_queue)) is { Length: > 0 } openRows)
                statsFileHandler.FlushOpenStatsToDisk(openRows);
        }
        catch (Exception error)
        {
            QVLogger.error(Module, "Error processed while saving to disk" + error);
        }
    }

    public void SetOnDestroyCallback(Action? _doOnDestroy) => DoOnDestroy = _doOnDestroy;

    /// <summary>Holds the disk and upload passes, or lengthens the hold. Counting goes on.</summary>
    public void PauseCounterStat(long pauseTimeSeconds)
    {
        lock (holdGate)
        {
            counterResumeTimestamp = (isCounterStatPaused ? counterResumeTimestamp : SdkWorkers.UnixSeconds) + pauseTimeSeconds;
            isCounterStatPaused = true;
        }
    }

    public void ResumeCounterStat()
    {
        lock (holdGate)
        {
            isCounterStatPaused = false;
            counterResumeTimestamp = -1;
        }
    }

    public bool IsCounterStatPaused() => isCounterStatPaused;

    public void ReleaseReference()
    {
        // Other objects still count in their own quit hooks, after the SDK's.
        if (isQuitting)
            SaveDiskQueueAndOpenStatsToDisk();

        clearInstance();
        dispatchTimer.Dispose();
        dispatchTimerToDisk.Dispose();
        statsFileHandler.ReleaseFiles();
    }

    public void clearInstance() => m_controller.Value = null;

    /// <summary>From now on a save writes every row still in memory, with or without a player id.</summary>
    internal void BeginQuit()
    {
        isQuitting = true;
        EnableStatsTimers(false);
    }

    ITimer NewTimer(Action tick) => SdkWorkers.Time.CreateTimer(
        _ =>
        {
            if (HasServer)
                workers.Start(tick);
        },
        null, Timeout.InfiniteTimeSpan, Timeout.InfiniteTimeSpan);

    bool MayFlush()
    {
        lock (holdGate)
        {
            if (isCounterStatPaused && SdkWorkers.UnixSeconds < counterResumeTimestamp)
                return false;
            isCounterStatPaused = false;
        }

        if (!string.IsNullOrEmpty(pid))
            return true;
        if (HeartBeatStat.heartBeatCounterSeqNo > 2 || HeartBeatStat.heartBeatOpenSeqNo > 2)
            QVLogger.error(Module, "Not Flushing stats. Pid not present.");
        return false;
    }

    void WriteEveryRow()
    {
        lock (rowsGate)
        {
            var last = dictOfCounterQueues[highestKeyofCQ];
            AddNewQueueToListOfCounterQueues();
            if (TakeImmediateRows() is { Length: > 0 } waiting)
                last.serializeData = $"{SerializeQueue(last.cQueue)}|{waiting}";
        }
        WriteClosedQueues();
    }

    void WriteClosedQueues()
    {
        lock (filesGate)
        {
            foreach (var (number, queue) in QueuesBelow(static current => current))
            {
                if (queue.isAddedToFile)
                    continue;

                try
                {
                    queue.filePath = statsFileHandler.FlushCounterStatsToDisk(BatchText(queue), pid, number);
                    queue.isAddedToFile = queue.filePath != null;
                }
                catch (Exception error)
                {
                    QVLogger.error(Module, "Error while saving to file" + error);
                }
            }
        }
    }

    /// <param name="limit">Gives the first number to leave out, from that of the current queue.</param>
    List<KeyValuePair<int, CounterQueue>> QueuesBelow(Func<int, int> limit)
    {
        lock (rowsGate)
            return [.. dictOfCounterQueues.TakeWhile(numbered => numbered.Key < limit(highestKeyofCQ))];
    }
}
