using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the history, result and wallet screens, and the small pictures of results.</summary>
public sealed class ActivityPrototypeIcon() : LineIcon<ActivityPrototypeIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind
    {
        Back, Search, Filter, History, Dice, Wallet, Bell, Check, Gift, Share, Close, Copy, People, Info, Target, Cup,
        Home, Gear, PracticeVictory, PracticeDefeat, PracticeDraw, Bank, MobileWallet, MatchDefeat,
        MatchRefund, CupRun, Refresh, Globe, Phone,
    }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen)
    {
        if (Drawings.ElementAtOrDefault((int)Shows) is { } drawing) pen.Line(drawing, LineDrawings.LineWidth, Color);
        else ResultArtwork.Draw(pen, Shows, Color);
    }
}
