/*
 * Builds a random tree of pictures and labels on a Board, changes it step by step, and after each
 * step compares the kept picture with a full drawing through KeptScreen. Grow adds nodes, Change
 * alters one at random, and the test allows small differences in colour. All choices come from one
 * seeded random, so a failing seed and step can be repeated as long as the order of draws stays
 * the same.
 */
using System.Numerics;

namespace LudoMivel.Engine.Tests.Drawing;

/// <summary>Drawing only what changed, and from stills, must leave the same picture as drawing everything.</summary>
public sealed class ChangesTests : IDisposable
{
    /// <summary>Layers blended into a still first are rounded otherwise than those blended one by one.</summary>
    const int Rounding = 10;

    /// <summary>A turned edge or a stretched hard one comes out a little different where an area cuts it.</summary>
    const int Smoothing = 64, StrayChannels = 9;

    readonly Board board = new();
    readonly KeptScreen screen = new();
    /// <summary>
    /// The first two change smoothly. The third has hard stripes and is drawn only when isRough is
    /// set, as Grow then picks from three instead of two.
    /// </summary>
    readonly Sprite[] sprites =
    [
        new(Texture.Paint(16, 16, (x, y) => Color.White.WithAlpha((x + y) / 30f)), new Border(5)),
        new(Texture.Paint(16, 16, (x, y) => new Color(x / 16f, y / 16f, 0.5f))),
        new(Texture.Paint(16, 16, (x, y) => (x + y) % 5 < 3 ? Color.White : Color.Clear), new Border(5)),
    ];
    Random random = new(0);
    /// <summary>
    /// Widens both sides of the test: it lets in turned nodes and the hard sprite, and in return
    /// allows larger differences and a few stray channels.
    /// </summary>
    bool isRough;

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(4, false)]
    [InlineData(5, true)]
    [InlineData(6, true)]
    public void A_kept_picture_follows_every_change(int seed, bool withHardEdges)
    {
        (random, isRough) = (new Random(seed), withHardEdges);
        for (var step = 0; step < 500; step++)
        {
            // ToList makes the changes happen now. Left lazy, they would run only when the message
            // below is put together, after the comparison.
            var kinds = Enumerable.Range(0, random.Next(1, 4)).Select(_ => Change()).ToList();
            screen.Step();
            var wrong = screen.Differences().Count(difference => difference > (isRough ? Smoothing : Rounding));
            Assert.True(wrong <= (isRough ? StrayChannels : 0),
                $"step {step}: changes {string.Join(", ", kinds)} leave {wrong} channels wrong");
        }
    }

    public void Dispose()
    {
        screen.Dispose();
        board.Dispose();
    }

    /// <summary>
    /// The root comes first in the list, so skipping one keeps it from being picked.
    /// </summary>
    Node Any(int skipped = 0)
    {
        var all = board.Root.SelfAndBelow().ToList();
        return all[random.Next(skipped, all.Count)];
    }

    /// <summary>
    /// One time in three the node goes straight under the root, otherwise under any node, so the
    /// tree grows both wide and deep.
    /// </summary>
    void Grow()
    {
        var parent = random.Next(3) == 0 ? board.Root : Any();
        var node = Board.At(parent, random.Next(-9, 40), random.Next(-9, 40), random.Next(9, 70), random.Next(9, 70));
        if (random.Next(4) == 0)
        {
            node.Add<Label>(label => (label.Text, label.Size) = ("Ludo", 20));
            return;
        }
        var picture = node.Add<Picture>();
        if (random.Next(3) == 0) picture.Color = Tone();
        else (picture.Sprite, picture.Mode) = (sprites[random.Next(isRough ? 3 : 2)], (PictureMode)random.Next(2));
    }

    int Change()
    {
        while (board.Root.SelfAndBelow().Count() < 20) Grow();
        // The root is left out, as destroying or hiding it would end the test's picture.
        var node = Any(skipped: 1);
        // Grow gives each node a label or a picture, so there is a graphic on every node but the
        // root.
        var (box, graphic) = (node.Box, node.Get<Graphic>()!);
        var kind = random.Next(26);
        // A case whose guard fails changes nothing, but its number is still returned and listed in
        // the message.
        switch (kind)
        {
            case 0: box.Position += new Vector2(random.Next(-9, 9), random.Next(-9, 9)); break;
            // Moves by parts of a pixel, where edges no longer fall on the grid.
            case 1: box.Position += new Vector2(random.NextSingle(), -random.NextSingle()); break;
            case 2: box.SizeDelta = new Vector2(5 + 70 * random.NextSingle()); break;
            case 3 when isRough: box.Turn = Mostly() ? 0 : random.Next(90); break;
            case 4: box.Scale = Mostly() ? Vector2.One : new Vector2(random.Next(2) == 0 ? 1.3f : -1, 0.8f); break;
            case 5: graphic.Color = Tone(); break;
            case 6: graphic.Tint = Mostly() ? Color.White : Tone(); break;
            case 7: graphic.Enabled = Mostly(); break;
            case 8: graphic.IsMasked = Mostly(); break;
            case 9: node.Active = Mostly(); break;
            // Usually fully visible; otherwise half the time exactly 0, where nothing is to be
            // drawn, and else something between 0 and 1.
            case 10: node.GetOrAdd<FadeGroup>().Alpha = Mostly() ? 1 : random.Next(2) * random.NextSingle(); break;
            case 11: node.GetOrAdd<FadeGroup>().IgnoresAbove = !Mostly(); break;
            case 12: node.GetOrAdd<ClipRect>().Enabled = !Mostly(); break;
            case 13: node.Get<ClipRect>()?.Softness = Mostly() ? default : new Vector2(6); break;
            case 14: node.GetOrAdd<ClipShape>().Enabled = !Mostly(); break;
            case 15: node.GetOrAdd<Shadow>().Distance = new Vector2(random.Next(-9, 9), 4); break;
            case 16: node.GetOrAdd<Outline>().Enabled = !Mostly(); break;
            case 17: node.Get<Shadow>()?.DestroyNow(); break;
            case 18: node.SiblingIndex = random.Next(5); break;
            // A node cannot be put below one of its own descendants, so such a draw is dropped.
            case 19 when Any() is var parent && !parent.IsBelow(node): node.SetParent(parent); break;
            // Only nodes with at most one child are destroyed, and only leaves are cloned below,
            // so that one step neither empties the tree nor makes it explode.
            case 20 when node.ChildCount < 2: node.DestroyNow(); break;
            case 21 when node.ChildCount == 0: node.Clone(Any()); break;
            case 22: node.GetOrAdd<Canvas>().HasOwnOrder = !Mostly(); break;
            case 23: node.Get<Canvas>()?.Order = random.Next(-1, 2); break;
            case 24: node.Get<Canvas>()?.Enabled = Mostly(); break;
            case 25: node.Get<Label>()?.Text = Mostly() ? "Ludo" : "Six"; break;
        }
        return kind;
    }

    /// <summary>
    /// True three times in four, so that most switches go back to their usual state and the changes
    /// do not pile up.
    /// </summary>
    bool Mostly() => random.Next(4) > 0;

    /// <summary>
    /// Mostly translucent, so that what lies beneath shows through, and sometimes opaque.
    /// </summary>
    Color Tone() => new(random.NextSingle(), random.NextSingle(), random.NextSingle(), Mostly() ? 0.8f : 1);
}
