/*
 * Picks its path from LineDrawings by the name of the kind and strokes it on the grid that
 * LineIcon sets up. A new kind needs a key of the same name there.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the settings pages.</summary>
public sealed class SettingsFullPageIcon() : LineIcon<SettingsFullPageIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind
    {
        Back, Search, Filter, History, Dice, Wallet, Bell, Check, Gift, Share, Close, Copy, People, Info, Target, Cup,
        Home, Gear, Shield, Book, Sound, Music, Vibrate, Globe, Device, Browser, More, Logout, Support,
    }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen)
    {
        // A missing drawing or an undefined value leaves the icon empty instead of throwing.
        if (Drawings.ElementAtOrDefault((int)Shows) is { } drawing) pen.Line(drawing, LineDrawings.LineWidth, Color);
    }
}
