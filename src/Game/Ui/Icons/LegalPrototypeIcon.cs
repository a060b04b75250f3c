using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the legal centre, which the other pages of the account share.</summary>
public sealed class LegalPrototypeIcon() : LineIcon<LegalPrototypeIcon.Kind>(LineDrawings.Grid)
{
    public enum Kind
    {
        Book, Shield, Clock, Dice, Refund, Person, Globe, Support, Back, Search, Info, Wallet, Bell, Chevron, Refresh,
        Target, Cup, People, Gift, Mail, Phone, Folder, Picture, Failed,
    }

    static readonly SKPath?[] Drawings = LineDrawings.For<Kind>();

    protected override void Draw(IconPen pen) => pen.Line(Drawings[(int)Shows]!, LineDrawings.LineWidth, Color);
}
