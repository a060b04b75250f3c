using LudoMivel.Engine;
using LudoMivel.Game;
using LudoMivel.Game.Legacy;

namespace LudoMivel.Bench;

/// <summary>What the kit's look passes cost before drawing, on 10,000 objects of which 1,000 are buttons.</summary>
static class LooksBench
{
    const int Pages = 5, Rows = 200;

    static readonly LoadMoments Passes = LoadMoments.None with
    {
        BeforeFirstScene =
        [
            LudoMivelPersistentStarBackground.Bootstrap, LudoMivelGlobalSafeAreaBootstrap.Bootstrap,
            LudoMivelRuntimeGreenButtonPaletteGuard.Install, LudoMivelRuntimeButtonSafetyManager.Bootstrap,
        ],
    };

    static readonly Type?[] Looks =
    [
        null, typeof(LudoMivelHomeControl3D), typeof(LudoMivelAAAPanelPrototypeFxHost),
        typeof(LudoMivelWalletControl3D), typeof(LudoMivelHistoryControl3D),
    ];

    public static void Run()
    {
        Console.WriteLine("looks: 10,000 objects, a frame without its drawing");
        foreach (var shown in (int[])[1, Pages])
        {
            Measure($"{shown * Rows,4} buttons shown, no passes", shown, withPasses: false);
            Measure($"{shown * Rows,4} buttons shown, passes   ", shown, withPasses: true);
        }
    }

    static void Measure(string name, int shown, bool withPasses)
    {
        using var stage = new Stage();
        App.Scenes.Register(new SceneEntry("Looks", _ => Build(shown, withPasses)));
        App.Start(withPasses ? Passes : LoadMoments.None, "Looks");
        var mark = Find.Any("Mark")!.Box;
        var (still, moving) = (Cost.Of(Frame, turns: 60), Cost.Of(Move, turns: 60));
        Console.WriteLine($"  {name}: still {still}; something moves {moving}");

        void Move()
        {
            mark.Turn = (mark.Turn + 1) % 360;
            Frame();
        }
    }

    static void Frame()
    {
        App.Clock.Advance(1 / 60.0);
        App.Frame.Step();
        App.Frame.BeginDrawing();
    }

    static void Build(int shown, bool withLooks)
    {
        var safe = Game.Stage.Canvas("Looks").Backed().Filled("SafeAreaRoot");
        safe.Centred("Mark", 40, 40).Tint(Color.White);
        for (var page = 0; page < Pages; page++)
        {
            var panel = safe.Filled("Panel");
            panel.Active = page < shown;
            var list = panel.Scrolling(spacing: 12);
            for (var i = 0; i < Rows; i++) Row(list, withLooks ? Looks[i % Looks.Length] : null);
        }
    }

    /// <summary>Ten objects.</summary>
    static void Row(Node list, Type? look)
    {
        var row = list.Item("Row").High(140).Tint(AppVisualPalette.NavyTop).Node;
        for (var i = 0; i < 5; i++)
            row.Placed("Detail", i * 120, 0, 120, 60).Write("12", 30, Font.Regular, Color.White);
        var button = row.Hung("JoinButton", Anchor.Right, default, new(300, 100)).Tint(AppVisualPalette.GoldTop).Node;
        button.Filled("ActiveFill").Tint(Color.Clear);
        button.Filled("Label").Write("Join", 36, Font.Regular, Color.White);
        button.Filled("Value").Write("25", 24, Font.Regular, Color.White);
        button.Tappable();
        if (look is not null) button.Add(look);
    }
}
