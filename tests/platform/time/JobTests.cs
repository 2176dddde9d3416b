/*
 * Checks that Job.Run works on another thread, answers on the thread that turns the frames, stops
 * with its owner and logs failures. Each job hangs on a node shown by Driver.
 */
namespace Tavo.Tests;

public sealed class JobTests : SceneTest
{
    [Fact]
    public void ADrivenRunHasTheAnswerOnItsOwnThreadInTheNextFrame()
    {
        (int Worker, int Hearer)? threads = null;
        // The work returns its own thread id as the answer, so the callback can note both threads.
        Job.Run(Driver.Show(new Node()), SlowWork, worker => threads = (worker, Environment.CurrentManagedThreadId));

        Driver.Frames();

        Assert.Equal(Environment.CurrentManagedThreadId, threads?.Hearer);
        Assert.NotEqual(threads?.Worker, threads?.Hearer);

        static int SlowWork(CancellationToken _)
        {
            Thread.SpinWait(500_000);
            return Environment.CurrentManagedThreadId;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AJobEndsWithItsOwnerOrWhenCancelled(bool byOwner)
    {
        var owner = Driver.Show(new Node());
        // The work waits for nothing but its token, so only cancellation can end it.
        var job = Job.Run(owner, token => token.WaitHandle.WaitOne(), _ => Assert.Fail("It answered"));

        (byOwner ? (Action)owner.Destroy : job.Cancel)();
        Driver.Frames(3);

        Assert.False(job.IsRunning);
    }

    [Fact]
    public void AFailureIsLogged()
    {
        Job.Run<int>(Driver.Show(new Node()), _ => throw new InvalidDataException("no move"), _ => { });
        Driver.Frames();

        Assert.Contains("no move", Assert.Single(Driver.TakeErrors()));
    }
}
