namespace LudoMivel.Game;

/// <summary>News of a deposit short of its credit or an error. Screens act on the stage, not the words.</summary>
public sealed record DepositProgress(DepositProgress.Stages Stage, string Text = "")
{
    public enum Stages
    {
        Waiting,

        /// <summary>The player can pay from now on, and may have done so whatever is heard later.</summary>
        InCheckout,

        /// <summary>A stablecoin deposit has its address and needs the screen no longer.</summary>
        Started,

        /// <summary>It has ended at a limit or a break, and the player has been told so.</summary>
        Restricted,
    }
}
