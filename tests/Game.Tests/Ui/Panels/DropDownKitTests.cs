/*
 * Checks the drop-downs of the panels: the searchable menu that takes over for long lists, and the
 * standard list for the others. Field builds a drop-down with numbered options in a chosen corner,
 * while other tests open a ready gallery scene. The tests then tap and type as a player would and
 * look at which nodes are visible, which value was chosen and where boxes ended up.
 */
namespace LudoMivel.Game.Tests.UiArea;

public sealed class DropDownKitTests : PanelKitTest
{
    const string Menu = "SearchableDropdownMenu", OwnList = "Dropdown List";

    /// <summary>
    /// Read afresh on each use, in the order of the nodes, so it shows the rows that the current
    /// search has left.
    /// </summary>
    static List<string> Rows => [.. Named(Menu).AllBelow<Button>().Select(row => row.Node.GetBelow<Label>()!.Text)];

    /// <summary>
    /// Eight options are enough for the search and seven are not. The data bundle list keeps its
    /// own list even with 20, and its name is matched whatever the case of its letters.
    /// </summary>
    [Theory]
    [InlineData("Country", 7, false)]
    [InlineData("Country", 8, true)]
    [InlineData("dataBUNDLEs", 20, false)]
    public void Long_lists_open_a_search_and_never_both(string name, int options, bool searches)
    {
        var field = Field(name, options, Anchor.Top);
        Hand.Tap(field.Node);
        Assert.Equal(!searches, field.IsOpen);
        Hand.Wait(0.1);
        Assert.Equal((searches, !searches, true), (Hand.Sees(Menu), Hand.Sees(OwnList), field.Enabled));
    }

    /// <summary>
    /// The query is trimmed and ignores case. The reported values are places in the full list, not
    /// among the rows left: Guinea-Bissau is the second row on show but gives 6.
    /// </summary>
    [Fact]
    public void Typing_narrows_the_rows_and_a_tap_or_enter_chooses()
    {
        OpenGallery("Panels.Search");
        var (field, chosen) = (Named("CountryDropdown").Get<DropDown>()!, new List<int>());
        field.Changed.Add(chosen.Add);
        Hand.Type(" GUI ");
        Assert.Equal(["Guinea", "Guinea-Bissau"], Rows);
        Hand.Tap("Guinea-Bissau");

        Hand.Tap("CountryDropdown");
        Hand.WaitFor(Menu);
        Hand.Type("sene");
        Assert.True(Hand.Sees("No results"));
        Hand.Fill("Search", "tog");
        Hand.Press(Key.Enter);
        Hand.Wait(0.1);

        Assert.Equal([6, 10], chosen);
        Assert.True(field.Caption!.Text == "Togo" && !Hand.Sees(Menu));
    }

    [Theory]
    [InlineData("back")]
    [InlineData("outside")]
    [InlineData("hidden")]
    public void The_menu_closes_without_a_choice(string way)
    {
        OpenGallery("Panels.Search");
        Hand.Scroll("Ghana", -20);
        Hand.WaitFor("Benin");
        if (way == "back") Hand.Back();
        else if (way == "outside") Hand.TapAt(new(540, 100));
        else Named("ControlsPanel").Active = false;
        app.Step();

        // Both lookups must fail. A blocker left behind without its menu would go on swallowing
        // touches.
        Assert.Null(Find.Any(Menu) ?? Find.Any("SearchableDropdownBlocker"));
        Assert.Equal(0, Named("CountryDropdown").Get<DropDown>()!.Value);
    }

    /// <summary>
    /// There is no room below or to the right of this corner. The menu is 320 wide against a place
    /// of 200, so it is shifted to stay 12 inside the right edge, and its lower edge sits 4 above
    /// the field.
    /// </summary>
    [Fact]
    public void In_a_corner_the_menu_opens_upwards_within_the_screen_and_speaks_French()
    {
        var field = Field("Pays", 9, Anchor.BottomRight);
        LudoWyvornLocalizationManager.Instance!.SetFrench();
        Hand.Tap(field.Node);
        Hand.WaitFor(Menu);
        Assert.Equal("Rechercher...", Named("Placeholder").Get<Label>()!.Shown);

        var page = Named("Canvas").Box;
        var menu = Named(Menu).Box.BoundsIn(page);
        Assert.Equal((320, 556), (MathF.Round(menu.Width), MathF.Round(menu.Height)));
        Assert.Equal(page.Rect.Max.X - 12, menu.Max.X, 0.1);
        Assert.Equal(field.Box.BoundsIn(page).Max.Y + 4, menu.Min.Y, 0.1);
    }

    [Fact]
    public void The_last_amount_of_a_standard_list_can_be_chosen()
    {
        OpenGallery("Panels.List");
        Hand.Tap("D450");
        // Values count from 0, so 8 is the ninth amount.
        Assert.Equal(8, Named("AmountDropdown").Get<DropDown>()!.Value);
    }

    [Fact]
    public void A_template_that_is_shown_leaves_the_scroll_and_comes_back()
    {
        OpenGallery("Panels.Controls");
        var template = Named("AmountDropdown").Get<DropDown>()!.Template!;
        // Taken before the template is shown, because showing it changes the parent and may change
        // the rest; all three must match again one frame after it is hidden.
        var closed = (template.Node.Parent, template.Position, template.SizeDelta);
        template.Node.Active = true;
        app.Step(4);
        Assert.Same(LudoMivelAAAFinalPrototypeLayoutCommon.FindPanelShellInner(Named("ControlsPanel")),
            template.Node.Parent);

        template.Node.Active = false;
        app.Step();
        Assert.Equal(closed, (template.Node.Parent, template.Position, template.SizeDelta));
    }

    /// <summary>Made after its scene has loaded, so the periodic scan must find it.</summary>
    DropDown Field(string name, int options, Vector2 corner)
    {
        var canvas = Canvas();
        // Lets the scene finish loading first, so that the field cannot be caught by the work done
        // on load.
        app.Step(5);
        var field = canvas.Hung("Place", corner, Vector2.Zero, new(200, 120)).Column()
            .DropDownField(name, Enumerable.Range(0, options).Select(i => $"Option {i}"));
        app.Step(30);
        return field;
    }
}
