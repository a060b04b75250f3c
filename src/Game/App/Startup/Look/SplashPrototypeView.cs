namespace LudoMivel.Game;

/// <summary>Lays the splash out on the design grid, and lets its blocks rise into place.</summary>
[Single, Order(32000)]
public sealed class SplashPrototypeView : Component, IScreenOwner
{
    const float DesignHeight = 650, Column = 390, PublisherWidth = 260, Rise = 12, AuthoredSeconds = 2;
    const int LongStatus = 36;

    public Box? Safe, Brand, Tagline, Loading, Publisher, Footer;
    public FadeGroup? BrandArrival, TaglineArrival, LoadingArrival, PublisherArrival;
    public SplashPrototypeGraphic? Track;
    public Label? Status;
    public Font Regular = Font.Regular, Semi = Font.SemiBold;
    public IReadOnlyList<ActivityPrototypeLayout.Box> Boxes = [];
    public IReadOnlyList<ActivityPrototypeLayout.Type> Types = [];

    double? started;

    public ScreenKind Screen => Safe is null ? ScreenKind.None : ScreenKind.Splash;

    public static SplashPrototypeView? For(Node? node) =>
        ScreenOwners.Of(node, ScreenKind.Splash) as SplashPrototypeView;

    public Font FontFor(Label text)
    {
        for (var i = 0; i < Types.Count; i++)
            if (Types[i].Text == text) return Types[i].Weight >= 600 ? Semi : Regular;
        return Regular;
    }

    public void Apply() => Apply(started is { } since ? (float)(App.Clock.RealTime - since) : AuthoredSeconds,
        App.Settings.GetInt("LudoMivel.ReducedMotion") == 1, physicalSafe: true);

    public void Apply(float seconds, bool reducedMotion, bool physicalSafe)
    {
        if (Safe is null) return;
        if (physicalSafe) HomePrototypeLayout.PhysicalSafe(Safe);
        var unit = Math.Min(Safe.Width / ActivityPrototypeLayout.PrototypeWidth, Safe.Height / DesignHeight);
        if (unit <= 0) return;

        for (var i = 0; i < Boxes.Count; i++)
        {
            var (rect, css, _) = Boxes[i];
            ActivityPrototypeLayout.At(rect, css.X, css.Y, css.Z, css.W, unit);
        }
        for (var i = 0; i < Types.Count; i++)
            if (Types[i].Text != Status) Style(Types[i].Text, Types[i].Size * unit, smallest: 0.95f);

        var (width, height) = (Safe.Width / unit, Safe.Height / unit);
        var left = (width - Column) / 2;
        Enter(Brand, BrandArrival, 0, left, 0.31f * height - 24, Column, 145);
        Enter(Tagline, TaglineArrival, 0.2f, 20, 112, 350, 24);
        Enter(Loading, LoadingArrival, 0.4f, left, 0.62f * height, Column, 110);
        Enter(Publisher, PublisherArrival, 0.6f, (width - PublisherWidth) / 2, 0.92f * height - 52, PublisherWidth, 52);
        ActivityPrototypeLayout.At(Footer, left, height - 36, Column, 15, unit);

        if (Status is not null)
        {
            var isShort = Status.Text.Length < LongStatus;
            Style(Status, (isShort ? 9 : 11) * unit, smallest: 1);
            Status.CharacterSpacing = isShort ? 1.2f : 0;
        }
        Track?.ReducedMotion = reducedMotion;
        Track?.AnimationSeconds = reducedMotion ? 0 : seconds;

        void Enter(Box? block, FadeGroup? arrival, float delay, float x, float y, float wide, float high)
        {
            var arrived = reducedMotion ? 1 : Ease.Out(Math.Clamp(seconds - delay, 0, 1));
            arrival?.Alpha = arrived;
            ActivityPrototypeLayout.At(block, x, y + Rise * (1 - arrived), wide, high, unit);
        }
    }

    protected override void OnEnable() => started = App.Clock.RealTime;

    protected override void OnLateUpdate() => Apply();

    void Style(Label text, float size, float smallest)
    {
        text.HasGradient = text.TakesHits = false;
        text.Font = FontFor(text);
        text.TextStyle = text.TextStyle with
        {
            Style = FontStyle.Normal,
            AutoSize = true,
            Size = size,
            MaxSize = size,
            MinSize = size * smallest,
        };
    }
}
