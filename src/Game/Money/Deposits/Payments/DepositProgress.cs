namespace LudoMivel.Game;

/// <summary>News of a deposit short of its credit or an error. Screens act on the stage, not the words.</summary>
public sealed record DepositProgress(DepositProgress.Stages Stage, string Text = "")
{
    public enum Stages
    {
        Waiting,

        /// <summary>A stablecoin deposit has its address and needs the screen no longer.</summary>
        Started,

        /// <summary>It has ended at a limit or a break, and the player has been told so.</summary>
        Restricted,

        /// <summary>The screen gives up on it, though it may still be paid: it must not be paid again.</summary>
        Unsettled,
    }
}
