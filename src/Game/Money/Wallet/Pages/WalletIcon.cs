using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the wallet's pages.</summary>
public sealed class WalletIcon() : LineIcon<WalletIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind
    {
        Back, Refresh, History, Wallet, Shield, Chevron, ChevronDown, MoneyIn, MoneyOut, Coin, MobileWallet, Copy,
        Support,
    }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen) => pen.Line(Drawings[(int)Shows]!, LineDrawings.LineWidth, Color);
}
