/*
 * Stands in for the panels of utility scenes. The base notes each Prepare, and the settings and
 * support variants add their own calls to the same Asked list, so its order is the order of the
 * calls.
 */
namespace LudoMivel.Game.Tests;

/// <summary>A panel of a utility scene that notes what it is asked.</summary>
public class StandInPanel : Component, IUtilityPanel
{
    public List<string> Asked { get; } = [];

    public bool HasSheet { get; set; }

    public void Prepare(bool refresh) => Asked.Add(refresh ? "refresh" : "prepare");

    /// <summary>
    /// With HasSheet set, the first Back returns true and clears it; the next returns false and
    /// leaves the press to the caller.
    /// </summary>
    public bool TryHandleBack()
    {
        var had = HasSheet;
        HasSheet = false;
        return had;
    }
}

public sealed class StandInSettings : StandInPanel, ISettingsPresentation
{
    public void ShowSheet() => Asked.Add("sheet");
}

public sealed class StandInSupport : StandInPanel, ISupportPanel
{
    public bool HasPrototypeLayout { get; set; } = true;

    public string About { get; private set; } = "";

    /// <summary>
    /// Closes through the real route class, so its way back is what the tests exercise.
    /// </summary>
    public void ClosePanel() => NativeSupportRoute.Close(this);

    public void SetRelatedContext(int matchId, int depositId, int withdrawalId) =>
        About = $"{matchId} {depositId} {withdrawalId}";

    public void ClearRelatedContext() => About = "";

    /// <summary>
    /// Notes the text alone; sendImmediately does not show in the entry.
    /// </summary>
    public void OpenWithMessage(string message, bool sendImmediately) => Asked.Add($"message {message}");

    public void RefreshTickets() { }

    public void OpenTicket(int ticketId) => Asked.Add($"ticket {ticketId}");

    public void OpenTicketPanel() => Asked.Add("form");

    public void OpenPrototypeBot() => Asked.Add("bot");
}
