/*
 * Sends triggers and floats to a machine of three states, steps time with the driver, and reads
 * back the state, the share of the clip played and the number of end calls.
 */
namespace Tavo.Tests;

public sealed class StateMachineTests : SceneTest
{
    readonly StateMachine guard;
    int shots;

    public StateMachineTests()
    {
        guard = new StateMachine(
            new AnimationState("Idle") { Loops = true },
            new AnimationState("Walk") { Loops = true, From = ["Idle", "Walk"], SpeedBy = ["speed", "pause"] },
            new AnimationState("Shoot", .5f) { Then = "Idle", OnEnd = () => shots++ });
        Driver.Show(new Node { Components = [guard] });
        Driver.Frames();
    }

    [Fact]
    public void TriggersFollowTheTableAndOnlyAFinishedClipMakesItsEndCall()
    {
        guard.SetTrigger("Shoot");
        Driver.Wait(.3f);
        // Shoot starts anew here, so at .6 s only .3 of its .5 s have passed. Walk is refused, as
        // its From lacks Shoot.
        guard.SetTrigger("Shoot");
        guard.SetTrigger("Walk");
        Driver.Wait(.3f);
        Assert.Equal(("Shoot", 0), (guard.State, shots));

        Driver.Wait(.3f);
        Assert.Equal(("Idle", 1), (guard.State, shots));
    }

    [Fact]
    public void FloatsMultiplyTheSpeedAndARepeatedTriggerDoesNotRestartALoop()
    {
        guard.SetFloat("speed", 2);
        guard.SetTrigger("Walk");
        Driver.Wait(.7f);
        guard.SetTrigger("Walk");
        // The speed is the product of both floats: .7 s at 2 gives 1.4 rounds, and 0 then holds
        // the share at .4. A restart would have left it at 0.
        guard.SetFloat("pause", 0);
        Driver.Wait(.2f);

        Assert.Equal(.4f, guard.Share, .01f);
    }
}
