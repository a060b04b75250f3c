using System.Numerics;
using LudoMivel.Engine;

namespace LudoMivel.Game;

/// <summary>A token as it lies on every board: it hops from cell to cell, and jumps on a golden ring when it may move.</summary>
static class TokenPiece
{
    static readonly GameplayTokenSettings Settings = new()
    {
        StepSlideSeconds = 0.2f, StepHopHeight = 20, MovableJumpHeight = 9, ActiveMovingScaleMultiplier = 1.12f,
        TokenRectSizeCellRatio = 1.15f, MaxTokenRectSize = 75, AnchorCenterOffset = new(0, 6),
        KillReturnDuration = 0.5f, KillReturnArcHeight = 90, KillReturnPeakScale = 1.25f, FinishFlashScaleMultiplier = 1.3f,
    };

    public static GameplayTokenUI Build(Node parent, string name, int seat, int index)
    {
        var token = parent.Hung(name, new Vector2(0.5f), Vector2.Zero, new Vector2(60));
        var movable = token.Filled("Movable");
        movable.Box.Scale = new Vector2(1, 0.55f);
        var ring = movable.Hung("Ring", new Vector2(0.5f, 0), new Vector2(0, 16), new Vector2(104), new Vector2(0.5f));
        ring.Show("Board/movable");
        ring.Add<Turning>();
        var visual = token.Filled("Visual");
        var image = visual.Filled("Image").Show($"Board/token{seat}", takesHits: true);
        var button = token.Add<Button>(control => (control.TargetGraphic, control.ShowsState) = (image, false));
        return token.Add<GameplayTokenUI>(view =>
        {
            view.Settings = Settings;
            view.SetSeatNo(seat);
            view.SetTokenIndex(index);
            (view.Visual, view.Image, view.Button, view.MovableIndicator) = (visual, image, button, movable);
        });
    }
}
