namespace LudoMivel.Game.Legacy;

/// <summary>A panel of a title and a text.</summary>
public sealed class BasicPanelView : PanelBase
{
    [MayBeEmpty] public Label? TitleText { get => field.OrNull(); set; }
    [MayBeEmpty] public Label? BodyText { get => field.OrNull(); set; }
    [MayBeEmpty] public Button? BackButton { get => field.OrNull(); set; }
    [MayBeEmpty] public Button? CloseButton { get => field.OrNull(); set; }

    /// <summary>Offered: fills a panel from code.</summary>
    public void SetContent(string? title, string? body)
    {
        TitleText?.Text = title;
        BodyText?.Text = body;
    }

    public void Close() => (GameManager.Instance?.Panels ?? Find.First<PanelManager>())?.CloseCurrent();

    protected override void OnEnable() => BindButtons();

    protected override void OnStart() => BindButtons();

    void BindButtons()
    {
        foreach (var button in (ReadOnlySpan<Button?>)[BackButton, CloseButton])
        {
            button.Wire(Close);
        }
    }
}
