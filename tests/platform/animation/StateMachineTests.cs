namespace Tavo.Tests;

public class StateMachineTests : SceneTest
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
    public void Triggers_follow_the_table_and_only_a_finished_clip_makes_its_end_call()
    {
        guard.SetTrigger("Shoot");
        Driver.Wait(.3f);
        guard.SetTrigger("Shoot");
        guard.SetTrigger("Walk");
        Driver.Wait(.3f);
        Assert.Equal(("Shoot", 0), (guard.State, shots));

        Driver.Wait(.3f);
        Assert.Equal(("Idle", 1), (guard.State, shots));
    }

    [Fact]
    public void Floats_multiply_the_speed_and_a_repeated_trigger_does_not_restart_a_loop()
    {
        guard.SetFloat("speed", 2);
        guard.SetTrigger("Walk");
        Driver.Wait(.7f);
        guard.SetTrigger("Walk");
        guard.SetFloat("pause", 0);
        Driver.Wait(.2f);

        Assert.Equal(.4f, guard.Share, .01f);
    }
}
