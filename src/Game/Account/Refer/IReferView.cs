namespace LudoMivel.Game;

/// <summary>What presents refer-and-earn.</summary>
public interface IReferView
{
    /// <summary>Closes the sheet or page that explains the offer; false when none is open.</summary>
    bool TryCloseInformation();
}
