/*
 * Checks that the gallery of parts draws without a line in the log and then comes to rest, and
 * that rounded sprites have sensible corners and are reused.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class KitGalleryTests : IDisposable
{
    readonly TestApp app = new();

    /// <summary>Many parts write their look in every frame; only a change may cost a new picture.</summary>
    [Fact]
    public void AllPartsShowWithoutComplaintAndThenRest()
    {
        App.Scenes.Show("Kit", KitGalleryScene.Build);
        app.Step(3);
        Snapshot.Take(270);
        App.Frame.BeginDrawing();
        Assert.Empty(app.Log.Lines);

        // The picture has been taken, so three steps in which nothing changes must not ask for
        // another.
        app.Step(3);
        Assert.False(App.Frame.NeedsDrawing);
    }

    /// <summary>
    /// On a square of 64 the corner stays between 8 and 30, which is 2 less than half the side.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(20, 20)]
    [InlineData(99, 30)]
    public void ACornerKeepsWithinItsSquare(int asked, float corner) =>
        Assert.Equal(corner, LudoMivelAAAHomeUiSpriteUtility.CreateRoundSlicedSprite(64, asked, 100).Border.Left);

    [Fact]
    public void RadiiThatTakeTurnsKeepTheirSprites()
    {
        var card = LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(31);
        Assert.NotSame(card, LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(18));
        // Asking for 18 in between must not drop the sprite for 31, or radii in turn would build
        // new ones each time.
        Assert.Same(card, LudoMivelAAAHomeUiSpriteUtility.GetRoundSlicedSprite(31));
    }

    public void Dispose() => app.Dispose();
}
