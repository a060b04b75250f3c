using static LudoMivel.Game.ActivityPrototypeLayout;

namespace LudoMivel.Game;

/// <summary>The card on which the winner pop-up shows a champion: crown, portrait, prize and fireworks.</summary>
public sealed class MivelCupWinnerPrototypeView : Component, IScreenOwner
{
    public const float CardWidth = 386, CardHeight = 708;

    bool visible;
    double start;

    public PrototypePage Page { get; } = new();
    public Engine.Box safe = null!, card = null!;
    public ScrollView scroll = null!;
    public Picture photo = null!;
    public TexturePicture flag = null!;
    public Label eyebrow = null!, title = null!, player = null!, country = null!, prize = null!, caption = null!;
    public Label tournament = null!, score = null!, fine = null!;
    public MivelCupWinnerGraphic fireworks = null!;

    public ScreenKind Screen => ScreenKind.CupWinner;

    static bool WantsReducedMotion => App.Settings.GetInt("LudoMivel.ReducedMotion") == 1;

    public static MivelCupWinnerPrototypeView? For(Node? node) =>
        ScreenOwners.Of(node, ScreenKind.CupWinner) as MivelCupWinnerPrototypeView;

    public Font? FontFor(Label text) => Page.FontFor(text);

    public void SetPresented(bool value)
    {
        (visible, start) = (value, App.Clock.UnscaledTime);
        fireworks.Enabled = value && !WantsReducedMotion;
        if (value) scroll.Content!.Position = Vector2.Zero;
    }

    public void Bind(string? eventTitle, string name, string? countryCode, string? countryName, string? scoreValue,
        string? reward, bool mivelCup)
    {
        player.Text = name;
        eyebrow.Text = (mivelCup ? "MIVEL CUP" : eventTitle.Or("LUDOMIVEL").ToUpperInvariant()) + " · FINAL RESULT";
        (title.Text, caption.Text) = ("Meet your champion.", "WINNER PRIZE");
        tournament.Text = eventTitle.Or(mivelCup ? "Mivel Cup" : "Tournament");
        prize.Text = reward.Or("Prize not provided");
        score.Text = scoreValue.IsBlank() ? "Not provided"
            : scoreValue + (scoreValue.Word().Contains("point") ? "" : " points");
        var code = LudoMivelRealCountryPrefs.NormalizeRealCountryCode(countryCode);
        country.Text = countryName.Or(NameOf(code) ?? "Country not provided");
        flag.Enabled = (flag.Texture = MivelCupCountryFlags.Load(code)) is not null;
        fine.Text = "Final result supplied by the tournament service.";
        scroll.Content!.Position = Vector2.Zero;
        Apply(physicalSafe: true);
    }

    public void Apply(bool physicalSafe, bool? reducedMotion = null)
    {
        if (physicalSafe) HomePrototypeLayout.PhysicalSafe(safe);
        var unit = Math.Min(safe.Width / PrototypeWidth, safe.Height / 480);
        if (unit <= 0) return;
        Page.Apply(unit, smallest: 0.75f);
        foreach (var control in Page.Controls) control.Paint();
        card.At(Anchor.Middle, Vector2.Zero,
            new(CardWidth * unit, Math.Min(CardHeight * unit, safe.Height - 48 * unit)));
        Content(scroll, (CardHeight - 1) * unit);

        var (width, beside) = (Math.Min(country.PreferredWidth / unit, 290), flag.Enabled ? 27 : 0);
        var left = (CardWidth - width - beside) / 2;
        At(flag.Box, left, 280, 20, 14, unit);
        At(country.Box, left + beside, 278, width + 2, 18, unit);
        if (photo.Sprite is { } shown) photo.Get<KeepAspect>()?.Ratio = shown.Area.Width / shown.Area.Height;
        fireworks.Enabled = visible && !(reducedMotion ?? WantsReducedMotion);
        if (fireworks.Enabled) fireworks.Seconds = (float)(App.Clock.UnscaledTime - start);
    }

    protected override void OnLateUpdate() => Apply(physicalSafe: true);

    static string? NameOf(string code) => code switch
    {
        "GM" => "The Gambia",
        "NG" => "Nigeria",
        _ => LudoMivelRealCountryPrefs.BuildOtherCountries().Find(other => other.Code == code)?.Name,
    };
}
