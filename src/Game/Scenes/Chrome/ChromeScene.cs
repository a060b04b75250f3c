namespace LudoMivel.Game;

/// <summary>What lies over every screen: the connectivity pill and the status strip, and home's network card.</summary>
public static class ChromeScene
{
    /// <summary>Narrower than a scene's canvas, so that the pill's word can be read on a small phone.</summary>
    const float PillCanvasWidth = 720, StripCanvasWidth = 540;

    /// <summary>Puts pill and strip into the scene being built. Those of an earlier scene stay.</summary>
    public static void Carry()
    {
        var root = Layer(LudoMivelFloatingConnectivityIndicator.RootName, PillCanvasWidth);
        Pill(root).Carrying<TopInset>();
        // The game against Mr Mivel needs no network.
        root.Add<LudoMivelFloatingConnectivityIndicator>(pill =>
            pill.HideOnScenes = [SceneNames.Splash, SceneNames.MrMivelPractice]);

        // Only beside a notch is there room that no screen uses.
        var inset = Layer(nameof(LudoMivelGlobalStatusBar), StripCanvasWidth).Topped("TopInset", 0);
        inset.Add<TopInset>(strip => strip.Fills = true);
        var bar = inset.BarsAndBattery<LudoMivelGlobalStatusBar>().Node;
        bar.Box.Stretch();
        bar.Get<Picture>()!.Enabled = false;
        bar.Child("SignalBarsGroup")!.Box.At(Anchor.Right, new(-90, -2), new(58, 28));
    }

    public static Node Pill(Node root) =>
        root.Hung(PillParts.BodyName, Anchor.Top, new(0, -4), new(210, 22)).Carrying<FadeGroup>().With(pill =>
        {
            pill.Tint(Color.Black).Node.Add<Outline>().Distance = new(1, -1);
            pill.Centred("LmConnInnerGlow", 202, 16).Tint(Color.Clear);
            for (var i = 0; i < 4; i++)
                pill.Hung($"LmConnBar_{i + 1}", Anchor.BottomLeft, new(12 + 6 * i, 5), new(4, 4.5f + 2.5f * i))
                    .Tint(Color.White);
            pill.Placed("LmConnNetText", 42, 2, 70, 18).Write("NETWORK", 14, Font.Bold, Color.White, TextAlign.Left);
            pill.Placed("LmConnStatusText", 112, 2, 76, 18).Say("", 15, Font.Bold, Color.White, TextAlign.Right)
                .Wrap = false;
            pill.Hung("LmConnLiveDot", Anchor.Right, new(-13, 0), new(7), Anchor.Middle).Tint(Color.White).Node
                .Add<Outline>().Distance = new(1, -1);
        });

    /// <summary>Home does without it, since it would lie over the header's buttons. It places its own parts.</summary>
    public static void NetworkCard(string shownOn = SceneNames.Home)
    {
        var root = Layer(nameof(LudoMivelPremiumNetworkIndicator), 1080).Carrying<FadeGroup>();
        root.Item("NetworkCard").Carrying<Picture>().Carrying<Shadow>().Carrying<Outline>().With(card =>
        {
            foreach (var name in (string[])["InnerGlow", "Accent", "TopSheen", "Divider"])
                card.Item("Network" + name).Tint(Color.White.WithAlpha(0.14f));
            for (var no = 1; no <= 4; no++) card.Item($"NetworkSignalBar_{no}").Tint(Color.White);
            card.Item("NetworkLiveDot").Carrying<Picture>().Carrying<Outline>();
            card.Item("NetworkTitle").Write("", 16, Font.Regular, Color.White, TextAlign.Left);
            card.Item("NetworkStatus").Write("", 24, Font.Regular, Color.White, TextAlign.Left);
        });
        root.Add<LudoMivelPremiumNetworkIndicator>(card => card.HomeScene = shownOn);
    }

    /// <summary>A canvas that takes no taps.</summary>
    static Node Layer(string name, float width)
    {
        var root = new Node(name);
        root.Add<Canvas>().Order = CanvasOrders.Connectivity;
        root.Add<CanvasScaler>(scaler => (scaler.Reference, scaler.Match) = (new(width, 2 * width), 0));
        return root;
    }
}
