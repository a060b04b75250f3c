namespace LudoMivel.Game.Legacy;

/// <summary>
/// Pins the header of a home that has no grid layout to shares of the safe frame; shown in "Legacy.Home.Promo".
/// </summary>
[Single, Order(64500)]
public sealed class HomeLobbyHeaderPresentation : Component, IHeaderSource
{
    const float ButtonSide = 84, ButtonLine = 0.964f;

    public Box? Wordmark { get; set; }

    public Box? Notification { get; set; }

    public Box? Settings { get; set; }

    /// <summary>A line of older lobbies, kept hidden.</summary>
    [MayBeEmpty] public Node? BalanceBreakdown { get; set; }

    Header? IHeaderSource.Header => Wordmark is null ? null : new(Wordmark, null, Notification, Settings);

    protected override void OnEnable() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        BalanceBreakdown.OrNull()?.Active = false;
        Wordmark?.Node.Spanning(0.08f, 0.925f, 0.7f, 0.995f).Box.Scale = Vector2.One;
        Wordmark?.Node.Get<Picture>()?.KeepAspect = true;
        Pin(Notification, 0.81f);
        Pin(Settings, 0.915f);
    }

    static void Pin(Box? button, float x) =>
        button?.At(new(x, ButtonLine), Vector2.Zero, new(ButtonSide), Anchor.Middle).Scale = Vector2.One;
}
