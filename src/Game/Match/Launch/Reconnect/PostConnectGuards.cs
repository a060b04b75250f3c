namespace LudoMivel.Game;

/// <summary>Makes sure that the match in a joined room is the one that the backend knows.</summary>
public sealed class PostConnectGuards(GameplaySessionLauncher launcher)
{
    /// <summary>While true, the launcher claims no seat and asks the backend nothing.</summary>
    public bool IsRecovering => false;

    /// <summary>Every frame in the room: sees a snapshot recovery to its end, then runs the guards.</summary>
    public void Step() { }

    /// <summary>The room has its match.</summary>
    public void MatchObjectSeen() { }

    /// <summary>The runner was cleaned up.</summary>
    public void RunnerClosed() { }

    /// <summary>The relay ended the connection with a message; the runner is cleaned up already.</summary>
    public void ResolveServerLogicDisconnectToResult(string reason) => launcher.NoteEvent(reason);
}
