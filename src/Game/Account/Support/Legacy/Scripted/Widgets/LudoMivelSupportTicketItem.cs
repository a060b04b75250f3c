namespace LudoMivel.Game.Legacy;

/// <summary>A row that shows one ticket and opens it; shown in "Legacy.Support.Enforced".</summary>
public sealed class LudoMivelSupportTicketItem : Component
{
    [MayBeEmpty] public Label? idText, titleText, statusText, timeText;
    [MayBeEmpty] public Button? openButton;

    public void Bind(string id, string title, string status, string time, Action? open)
    {
        idText?.Text = id;
        if (titleText is { } subject) (subject.Text, subject.Markup, subject.Verbatim) = (title, false, true);
        statusText?.Text = status;
        timeText?.Text = time;
        openButton.Only(() => open?.Invoke());
    }
}
