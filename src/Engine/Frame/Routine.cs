/*
 * Runs nested iterators as one routine, spread over the passes of the frame. Start takes the first
 * step at once and hands an unfinished routine to the frame, whose calls to Resume lead to Step
 * when the rest is over. Step advances the top of the stack until something yielded calls for a
 * rest, which Rest stores for IsRipe to test. Stop, a failure and the natural end all set Done and
 * lead to CleanUp.
 */
using System.Collections;

namespace LudoMivel.Engine;

/// <summary>Steps of a component spread over frames.</summary>
public sealed class Routine : IWait
{
    readonly Component owner;
    readonly Stack<IEnumerator> steps = new();
    Wait? wait;
    object? awaited;
    double resumeAt;
    bool stepping;

    Routine(Component owner, IEnumerator first)
    {
        this.owner = owner;
        steps.Push(first);
    }

    /// <summary>Over: run to its end, stopped, or never begun.</summary>
    public bool Done { get; private set; }

    internal static Routine Start(Component owner, IEnumerator first)
    {
        var routine = new Routine(owner, first);
        if (owner.IsDestroyed || !owner.Node.IsLive)
        {
            routine.Done = true;
            return routine;
        }
        (owner.Routines ??= []).Add(routine);
        routine.Step();
        if (!routine.Done) App.Frame.Routines.Add(routine);
        return routine;
    }

    /// <summary>Ends the routine; its clean-up runs, and that of what it waits for.</summary>
    public void Stop()
    {
        if (Done) return;
        Done = true;
        owner.Routines?.Remove(this);
        // Inside a step the iterator is still running and cannot be disposed, so Step cleans up
        // after MoveNext has returned.
        if (!stepping) CleanUp();
    }

    internal void Resume(bool endOfFrame)
    {
        // Without a wait the kind is null, which belongs to the pass before drawing. IsRipe comes
        // last because it may run a condition, whose failure ends the routine.
        if (Done || endOfFrame != (wait?.Kind == WaitKind.EndOfFrame) || !IsRipe()) return;
        Step();
    }

    bool IsRipe() => awaited switch
    {
        IWait other => other.Done,
        Task task => task.IsCompleted,
        _ => wait?.Kind switch
        {
            WaitKind.GameTime => App.Clock.Time >= resumeAt,
            WaitKind.RealTime => App.Clock.RealTime >= resumeAt,
            WaitKind.Condition => Holds(wait.Condition!),
            _ => true,
        },
    };

    bool Holds(Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }

    void Step()
    {
        // A failed task is only logged; the routine goes on after it.
        if (awaited is Task { Exception: { } fault })
            Log.Error($"[Routine] A task awaited at {owner.Node.FullPath} failed: {fault.GetBaseException()}");
        wait = null;
        awaited = null;
        stepping = true;
        try
        {
            while (!Done)
            {
                var top = steps.Peek();
                if (!top.MoveNext())
                {
                    steps.Pop();
                    (top as IDisposable)?.Dispose();
                    if (steps.Count > 0) continue;
                    Finish();
                    break;
                }
                if (Done) break;
                if (top.Current is IEnumerator inner)
                {
                    // A yielded iterator begins within this step, and its parent goes on in the
                    // step that ends it, so nesting itself costs no frame.
                    steps.Push(inner);
                    continue;
                }
                Rest(top.Current);
                break;
            }
        }
        catch (Exception error)
        {
            Fail(error);
        }
        stepping = false;
        if (Done) CleanUp();
    }

    void Rest(object? current)
    {
        if (current is not Wait next)
        {
            // Null or a plain value leaves IsRipe nothing to test, so the rest ends at the next
            // pass before drawing.
            awaited = current;
            return;
        }
        wait = next;
        // Two seconds asked for at game time 10.5 are over at 12.5.
        resumeAt = next.Length + (next.Kind == WaitKind.GameTime ? App.Clock.Time : App.Clock.RealTime);
    }

    void Fail(Exception error)
    {
        Log.Error($"[Routine] A routine of {owner} failed: {error}");
        Finish();
        if (!stepping) CleanUp();
    }

    void Finish()
    {
        Done = true;
        owner.Routines?.Remove(this);
    }

    void CleanUp()
    {
        (awaited as Routine)?.Stop();
        awaited = null;
        // Popping from the top runs the innermost finally blocks first.
        while (steps.TryPop(out var step))
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                Log.Error($"[Routine] Cleaning up a routine of {owner} failed: {error}");
            }
        }
    }
}
