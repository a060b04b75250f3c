namespace LudoMivel.Engine;

/// <summary>The phone's Back, Escape on a keyboard: one press is answered once, by the topmost thing on show.</summary>
public sealed class Back
{
    readonly List<(Component Owner, int Rank, Func<bool> Answer)> owners = [];

    /// <summary>So far. Who waits for something sees by it that the player may wait no more.</summary>
    public int Presses { get; private set; }

    /// <summary>
    /// Lets a component answer while it is active, enabled and not hidden by a canvas or a group. The highest rank is
    /// asked first, among equals the one that came last; who answers false leaves the press to the next. Adding again
    /// moves the owner to the front.
    /// </summary>
    public void Add(Component owner, int rank, Func<bool> answer)
    {
        Remove(owner);
        owners.Insert(owners.TakeWhile(other => other.Rank > rank).Count(), (owner, rank, answer));
    }

    public void Remove(Component owner) => owners.RemoveAll(other => other.Owner == null || other.Owner == owner);

    /// <summary>Whether somebody answered.</summary>
    public bool Press()
    {
        Presses++;
        foreach (var (owner, _, answer) in owners.ToArray())
            if (owner.IsActiveAndEnabled && owner.Node.IsShown && Answers(owner, answer)) return true;
        return false;
    }

    /// <summary>One that fails leaves the press to the next.</summary>
    static bool Answers(Component owner, Func<bool> answer)
    {
        var answered = false;
        Life.Guard(owner, nameof(Back), () => answered = answer());
        return answered;
    }
}
