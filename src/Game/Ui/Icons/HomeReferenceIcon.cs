/*
 * Adds two things to the icons of HomeIcon: teeth around the gear and a wallet that can look
 * raised. Draw handles these cases first and passes the rest to base.Draw, which also strokes the
 * gear's circles. The raised wallet is painted whole here and skips the base drawing.
 */
using SkiaSharp;

namespace LudoMivel.Game;

/// <summary>The line icons of the home screens and of buttons elsewhere.</summary>
public sealed class HomeReferenceIcon : HomeIcon
{
    static readonly SKPath Teeth = MakeTeeth();

    /// <summary>How raised a wallet looks, 0 to 1.</summary>
    public float WalletDepth { get; set => Set(ref field, value); }

    protected override void Draw(IconPen pen)
    {
        // Depth 0 keeps the plain line wallet. Any depth above it switches to the painted one,
        // whose colours are fixed and ignore Color.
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
        // Only the shadow follows the depth: at 1 it spans 14 to 72 under a body of 20 to 78. The
        // later boxes cover the earlier ones, so their order matters.
        var drop = 6 * WalletDepth;
        var (lit, shaded, clasp) = (Color.Hex("#6499D5"), Color.Hex("#091B32"), Color.Hex("#5E91CB"));
        pen.Box(15, 20 - drop, 83, 78 - drop, Color.Bytes(2, 9, 20, 210));
        pen.Box(15, 20, 83, 78, Color.Hex("#143258"));
        pen.Box(18, 26, 80, 75, Color.Hex("#234C7D"));
        pen.Box(18, 73, 80, 77, lit);
        pen.Box(16.5f, 26, 19.5f, 75, lit);
        pen.Box(18, 20.5f, 81, 25.5f, shaded);
        pen.Box(79.5f, 23, 82.5f, 74, shaded);
        pen.Box(55, 38, 85, 60, Color.Hex("#0E2544"));
        pen.Box(55, 58.5f, 85, 61.5f, clasp);
        pen.Box(53.5f, 38, 56.5f, 60, clasp);
        pen.Disc(65, 49, 3.5f, Color.Hex("#9AC0ED"));
    }

    static SKPath MakeTeeth()
    {
        var teeth = New;
        for (var i = 0; i < 8; i++)
        {
            // Eight spokes, 45 degrees apart. They start at 29, the radius of the gear's outer
            // circle in the base drawing, so they join it; the first runs from (79, 50) to (89,
            // 50).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            teeth.Line(50 + 29 * cos, 50 + 29 * sin, 50 + 39 * cos, 50 + 39 * sin);
        }
        return teeth;
    }
}
