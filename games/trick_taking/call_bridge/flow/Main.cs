namespace ZoroVozazo;

/// <summary>Logs the runs of equal or consecutive values in a fixed table. Nothing at the table depends on it.</summary>
public sealed class Main : Component
{
    static readonly int[] values = [2, 3, 3, 4, 7, 8, 10, 11, 11, 12, 14];

    protected override void OnStarted()
    {
        var start = 0;
        for (var end = 1; end <= values.Length; end++)
        {
            if (end < values.Length && values[end] - values[end - 1] <= 1)
                continue;
            Log.Info("Run: " + string.Join(' ', values[start..end]));
            start = end;
        }
    }
}
