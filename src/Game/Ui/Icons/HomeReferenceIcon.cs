using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the home screens and of buttons elsewhere.</summary>
public sealed class HomeReferenceIcon : HomeIcon
{
    static readonly SKPath Teeth = MakeTeeth();
    static readonly SKPath Edges = New.Shape(17, 22, 81, 22, 81, 76, 17, 76);
    static readonly SKPath LitEdges = New.Line(17, 22, 17, 76, 81, 76);
    static readonly SKPath Clasp = New.Shape(55, 38, 87, 38, 87, 60, 55, 60);

    /// <summary>How raised a wallet looks, 0 to 1.</summary>
    public float WalletDepth { get; set => Set(ref field, value); }

    protected override void Draw(IconPen pen)
    {
        if (Shows == Kind.Wallet && WalletDepth > 0)
        {
            DrawRaisedWallet(pen);
            return;
        }
        if (Shows == Kind.Gear) pen.Line(Teeth, 8, Color);
        base.Draw(pen);
    }

    void DrawRaisedWallet(IconPen pen)
    {
        var drop = 6 * WalletDepth;
        pen.Box(15, 20 - drop, 83, 78 - drop, Color.Bytes(2, 9, 20, 210), radius: 5);
        pen.Box(17, 22, 81, 76, Color.Hex("#234C7D"));
        pen.Line(Edges, 4, Color.Hex("#143258"));
        pen.Line(LitEdges, 4, Color.Hex("#6499D5"));
        pen.Box(55, 38, 87, 60, Color.Hex("#0E2544"));
        pen.Line(Clasp, 3.5f, Color.Hex("#5E91CB"));
        pen.Disc(66, 49, 3.5f, Color.Hex("#9AC0ED"));
    }

    static SKPath MakeTeeth()
    {
        var teeth = New;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            teeth.Line(50 + 31 * cos, 50 + 31 * sin, 50 + 36 * cos, 50 + 36 * sin);
        }
        return teeth;
    }
}
