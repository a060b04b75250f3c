using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the wallet's pages.</summary>
public sealed class WalletIcon() : LineIcon<WalletIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind { Back, Refresh, History, Wallet, Shield, ChevronDown, MoneyIn, MoneyOut, Coin, MobileWallet }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen) => pen.Line(Drawings[(int)Shows]!, LineDrawings.LineWidth, Color);
}
