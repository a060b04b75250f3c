/*
 * Checks how routines start, wait, stop and tidy up on a host component. Worker is the usual
 * subject: it notes its beginning, waits for what it is given, and notes its end and its tidying.
 * "tidies" without "ends" therefore means that it was cut short while waiting. The notes are a
 * list of this class, apart from those that the host writes as a Noted.
 */
using System.Collections;

namespace LudoMivel.Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    readonly TestApp app = new();
    readonly Node node;
    readonly Noted host;
    readonly List<string> notes = [];

    public RoutineTests()
    {
        node = new Node("Host");
        host = node.Add<Noted>();
    }

    public void Dispose() => app.Dispose();

    IEnumerator Worker(string name, object? wait)
    {
        notes.Add($"{name} begins");
        try
        {
            yield return wait;
            notes.Add($"{name} ends");
        }
        finally
        {
            notes.Add($"{name} tidies");
        }
    }

    [Fact]
    public void The_first_step_runs_inside_the_call_and_may_be_the_last()
    {
        Assert.True(host.Run(Once()).Done);
        Assert.Equal(["once"], notes);

        IEnumerator Once()
        {
            notes.Add("once");
            yield break;
        }
    }

    [Theory]
    [InlineData("stop")]
    [InlineData("deactivate")]
    [InlineData("destroy")]
    public void An_ended_routine_tidies_up_with_what_it_waits_for_but_not_what_it_started(string how)
    {
        var other = new Node("Other").Add<Noted>();
        Routine started = null!;
        var routine = host.Run(Outer());
        if (how == "stop") routine.Stop();
        else if (how == "deactivate") node.Active = false;
        else node.DestroyNow();
        // No step runs in between: each way of ending it must tidy up within the call itself. The
        // waited-for Worker ends with the outer routine, while the one started through Run belongs
        // to another host and goes on.
        Assert.True(routine.Done);
        Assert.False(started.Done);
        Assert.Equal(["free begins", "inner begins", "inner tidies"], notes);

        IEnumerator Outer()
        {
            started = other.Run(Worker("free", Wait.Seconds(9)));
            yield return Worker("inner", Wait.Seconds(9));
        }
    }

    [Fact]
    public void Disabling_the_component_stops_no_routine_and_an_inactive_object_starts_none()
    {
        var routine = host.Run(Worker("a", null));
        host.Enabled = false;
        app.Step();
        Assert.True(routine.Done);
        node.Active = false;
        // The routine comes back already done, and the missing "b begins" shows that not even its
        // first step ran.
        Assert.True(host.Run(Worker("b", null)).Done);
        Assert.Equal(["a begins", "a ends", "a tidies"], notes);
    }

    [Fact]
    public void Waits_follow_their_own_clock()
    {
        App.Clock.Scale = 0.5f;
        var game = host.Run(Worker("game", Wait.Seconds(1)));
        var real = host.Run(Worker("real", Wait.RealSeconds(1)));
        var task = new TaskCompletionSource();
        var waiting = host.Run(Worker("task", task.Task));
        // At half speed the game clock gains 0.505 here and the real one 1.01, so only the real
        // wait is over. The next step brings the game clock to 1.005, just past its second.
        app.Step(seconds: 1.01);
        Assert.Equal((false, true, false), (game.Done, real.Done, waiting.Done));
        task.SetResult();
        app.Step(seconds: 1);
        Assert.Equal((true, true), (game.Done, waiting.Done));
    }

    [Fact]
    public void A_routine_may_stop_itself_from_inside()
    {
        Routine routine = null!;
        routine = host.Run(Steps());
        app.Step(3);
        Assert.Equal(["stopping", "tidied"], notes);

        IEnumerator Steps()
        {
            try
            {
                // Run carries out the first step before it returns, so without this yield the
                // variable would still be null at the Stop below.
                yield return null;
                notes.Add("stopping");
                // Stopping does not break off the running step: the code goes on to its next
                // yield, and there the finally block runs instead of the rest.
                routine.Stop();
                yield return null;
                notes.Add("never");
            }
            finally
            {
                notes.Add("tidied");
            }
        }
    }
}
