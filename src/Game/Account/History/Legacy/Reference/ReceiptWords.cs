/*
 * Keeps the looks and helpers that the receipt, filter sheet and row styling share, so that a
 * change here shows in all three. ReceiptFace turns a SurfaceLook into a drawn face, and Refaced
 * puts such a face on a button. Themed gives a label the theme's font, and IsSettled decides which
 * statuses count as finished.
 */
namespace LudoMivel.Game.Legacy;

/// <summary>The colours, faces and type that the older receipt, filter sheet and rows have in common.</summary>
static class ReceiptWords
{
    public static readonly Color Muted = Color.Hex("#B0BFD8"), Gold = Color.Hex("#FFDA79");
    public static readonly Color OnGold = Color.Hex("#09090D"), Navy = Color.Hex("#142844");

    public static readonly SurfaceLook
        Primary = Look("#FFE49C", "#D6B45E", "#FFF0BE", radius: 24, shadow: 0.8f),
        Secondary = Look("#203B5C", "#10263F", "#486B9A", radius: 24, shadow: 0.4f);

    static readonly string[] Settled = ["completed", "success", "successful", "paid", "settled"];

    public static SurfaceLook Look(string top, string bottom, string rim, float radius, float shadow = 0) =>
        new(Color.Hex(top), Color.Hex(bottom), Color.Hex(rim), radius, Shadow: shadow);

    /// <summary>
    /// Compares the whole word, without outer spaces or case: " Paid " is settled, "unpaid" is not.
    /// A null status gives false.
    /// </summary>
    public static bool IsSettled(string status)
    {
        foreach (var word in Settled)
            if (status.AsSpan().Trim().Equals(word, StringComparison.OrdinalIgnoreCase)) return true;
        return false;
    }

    public static ReceiptPremiumGraphic ReceiptFace(this Node node, SurfaceLook look, bool isRaised = false)
    {
        // The raised face gets no shadow of its own, because the receipt graphic added below draws
        // the look's shadow.
        if (isRaised) node.Filled("RaisedFace").Surface(look with { Depth = 1, Shadow = 0 });
        return node.Add<ReceiptPremiumGraphic>(face =>
        {
            (face.Top, face.Bottom, face.Rim) = (look.Top, look.Bottom, look.Rim);
            (face.Radius, face.Shadow, face.TakesHits) = (look.Radius, look.Shadow, false);
        });
    }

    /// <summary>Gives a button a raised face in place of its own picture.</summary>
    public static void Refaced(this Button button, string name, SurfaceLook look)
    {
        // ReceiptFace turns hits off, so they are turned on again afterwards: the button's own
        // picture is disabled below, and the face has to catch the taps in its place.
        var face = button.Node.Filled(name).ReceiptFace(look, isRaised: true);
        (face.TakesHits, button.TargetGraphic) = (true, face);
        // First among the children, so the button's captions are drawn over it.
        face.Node.MoveFirst();
        button.Get<Picture>()?.Enabled = false;
    }

    /// <summary>One line in the theme's type, which may shrink to a share of its size.</summary>
    public static Label Themed(this Label text, HistoryReferenceTheme? theme, float size, Color color, float least)
    {
        // Without a theme font the label keeps its font and look; without a textDepth it takes the
        // font's own look.
        if (theme?.countryFont is { } font) (text.Font, text.Look) = (font, theme.textDepth ?? font.Look);
        text.InkedPlainly(size, color).SizedBetween(least * size, size).CutToOneLine();
        return text;
    }

    public static void HideGradients(this Node root)
    {
        // Goes by the class name, so giving a graphic class a name with or without "Gradient"
        // changes what is hidden.
        foreach (var graphic in root.EachBelow<Graphic>(inactive: true))
            if (graphic.ClassName.Contains("Gradient")) graphic.Enabled = false;
    }
}
