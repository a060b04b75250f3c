/*
 * Draws the gear and the wallet in its own way and leaves the other kinds, raised arrow included,
 * to HomeIcon. The paths are built once, on the base's grid of 100 with y upwards, and shared by
 * the instances.
 */
using SkiaSharp;

namespace LudoMivel.Game.Legacy;

/// <summary>The line icons of the lobby's header, with a gear and a wallet of their own.</summary>
public sealed class HomeLobbyIcon : HomeIcon
{
    static readonly SKPath Cog = MakeCog();
    /// <summary>
    /// Left open on the right between 38 and 61, where the clasp sits.
    /// </summary>
    static readonly SKPath WalletFace = New.Line(81, 61, 81, 73, 18, 73, 18, 24, 81, 24, 81, 38);
    static readonly SKPath Flap = New.Line(20, 73, 71, 83, 78, 73);
    static readonly SKPath Clasp = New.Shape(59, 39, 85, 39, 85, 60, 59, 60);

    protected override void Draw(IconPen pen)
    {
        if (Shows == Kind.Gear) pen.Line(Cog, 4.5f, Color);
        else if (Shows == Kind.Wallet) DrawWallet(pen);
        else base.Draw(pen);
    }

    void DrawWallet(IconPen pen)
    {
        // The shadow comes first, 4 units lower, then fills before the lines that frame them;
        // another order would hide the outline.
        pen.Line(WalletFace, 4, Color.Bytes(2, 10, 22, 150), by: -4);
        pen.Box(17, 24, 81, 73, Color.Hex("#1A3B59"));
        pen.Box(19, 65, 79, 75, Color.Hex("#2D597E"));
        pen.Line(WalletFace, 4, Color);
        pen.Line(Flap, 3.5f, Color);
        pen.Box(58, 39, 85, 60, Color.Hex("#0A1F32"));
        pen.Line(Clasp, 4, Color);
        pen.Disc(68, 49.5f, 3, Color);
    }

    static SKPath MakeCog()
    {
        const int Steps = 48;
        var rim = new float[Steps * 2];
        for (var i = 0; i < Steps; i++)
        {
            // Six steps make one of eight teeth. Steps 5 and 6 lie on the outer radius and the
            // four after them on the inner one. The half step centres a tooth on the right: steps
            // 47 and 0 lie 3.75 degrees either side of it.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Steps);
            var radius = i % 6 is 0 or 5 ? 36 : 29;
            rim[i * 2] = 50 + radius * cos;
            rim[i * 2 + 1] = 50 + radius * sin;
        }
        return New.Circle(50, 50, 13).Shape(rim);
    }
}
