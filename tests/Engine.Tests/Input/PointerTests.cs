/*
 * Feeds raw presses, moves and releases into App.Input and compares the notices that Notes
 * components write down. The constructor builds a Card that listens for drags, a Button on it and
 * an Icon on that which listens to nothing. Tell gives exact single inputs, while Hand plays whole
 * gestures.
 */
using LudoMivel.Engine.Tests.Controls;

namespace LudoMivel.Engine.Tests.Input;

public sealed class PointerTests : IDisposable
{
    readonly Page page = new();
    readonly Node card, button;

    public PointerTests()
    {
        // The list is static, so notices from an earlier test would still be in it.
        Notes.Heard.Clear();
        card = page.Area("Card", 100, 100, 400, 400);
        card.Add<DragNotes>();
        // Places are relative to the parent: the button covers 200 to 300 on the page in both
        // directions, and the icon 240 to 260.
        button = Page.Area(card, "Button", 100, 100, 100, 100);
        button.Add<Notes>();
        Page.Area(button, "Icon", 40, 40, 20, 20);
    }

    [Fact]
    public void A_tap_goes_to_the_nearest_object_that_listens()
    {
        // The point 250, 250 lies on the icon, which has no listener, so its parent hears the tap.
        // The card listens too but is further up and hears nothing.
        Tell(RawInput.Press(new(250)), RawInput.Release(new(250)));
        Assert.Equal(["Button enter", "Button press Primary", "Button release", "Button click"], Notes.Heard);
    }

    [Fact]
    public void All_listeners_of_an_object_hear_a_notice_but_those_switched_off()
    {
        button.Add<Notes>();
        button.Add<Notes>().Enabled = false;
        Tell(RawInput.Press(new(250)));
        Assert.Equal(2, Notes.Heard.Count(note => note == "Button press Primary"));
    }

    [Fact]
    public void Leaving_before_letting_go_is_no_click_and_neither_is_another_button()
    {
        var other = PointerButton.Secondary;
        Tell(RawInput.Press(new(250), button: other), RawInput.Release(new(250), button: other));
        Assert.Equal(["Button enter", "Button press Secondary", "Button release"], Notes.Heard);
        Notes.Heard.Clear();
        // Without a drag listener the long move starts no drag, so the press stays with the button
        // until the release. No second enter is noted, since the pointer never left after the
        // first release.
        card.Get<DragNotes>()!.Enabled = false;
        Tell(RawInput.Press(new(250)), RawInput.Move(new(900)), RawInput.Release(new(900)));
        Assert.Equal(["Button press Primary", "Button leave", "Button release"], Notes.Heard);
    }

    [Fact]
    public void A_drag_takes_the_press_away_from_what_lies_on_the_dragged_one()
    {
        // The first 5 units start no drag. The move to 270 does: the button loses the press, and
        // the card hears 15, counted from 255. The release at 272 adds the last 2, ends the drag
        // and lets the button be entered again.
        Tell(RawInput.Press(new(250)), RawInput.Move(new(255, 250)));
        Tell(RawInput.Move(new(270, 250)), RawInput.Release(new(272, 250)));
        Assert.Equal(
            [
                "Button enter", "Button press Primary", "Button release after a drag", "Button leave",
                "Card drag start", "Card drag 15", "Card drag 2", "Card drag end", "Button enter",
            ], Notes.Heard);
    }

    [Fact]
    public void A_double_click_presses_nothing_that_its_first_click_has_opened()
    {
        var sheet = page.Area("Sheet", 0, 0, 900, 900);
        sheet.Active = false;
        sheet.Add<Notes>();
        var opens = button.Add<Button>();
        // Nothing opens yet, so both clicks reach the button.
        Hand.DoubleTap("Button");
        Assert.Equal(2, Notes.Heard.Count(note => note == "Button click"));
        opens.Clicked.Add(() => sheet.Active = true);
        // The first click opens the sheet over the button. The second press then lands on
        // something that has only just appeared and is dropped, so the button gains one click and
        // the sheet none.
        Hand.DoubleTap("Button");
        Assert.Equal(3, Notes.Heard.Count(note => note == "Button click"));
        Assert.DoesNotContain("Sheet click", Notes.Heard);
        Hand.Tap("Sheet");
        Assert.Single(Notes.Heard, "Sheet click");

        sheet.Active = false;
        // TakesEarlyTaps lifts that protection: the second press of the double tap now clicks the
        // sheet, which brings its count from 1 to 2.
        sheet.Add<Button>(dice => dice.TakesEarlyTaps = true);
        Hand.DoubleTap("Button");
        Assert.Equal(2, Notes.Heard.Count(note => note == "Sheet click"));
    }

    [Fact]
    public void Of_two_neighbours_that_are_pressed_quickly_both_are_clicked()
    {
        // The neighbour starts at 300, where the button ends, so 295 and 305 lie on either side of
        // the edge. The second press reports clicks: 2 but still counts, as the neighbour was
        // there all along.
        Page.Area(card, "Neighbour", 200, 100, 100, 100).Add<Notes>();
        Tell(RawInput.Press(new(295, 250)), RawInput.Release(new(295, 250)));
        Tell(RawInput.Press(new(305, 250), clicks: 2), RawInput.Release(new(305, 250)));
        Assert.Equal(["Button click", "Neighbour click"], Notes.Heard.Where(note => note.EndsWith("click")));
    }

    [Fact]
    public void A_finger_leaves_nothing_behind()
    {
        Tell(RawInput.Press(new(250), pointer: 3));
        Assert.Equal(new Touch(3, new(250)) { IsNew = true }, Assert.Single(App.Input.Touches));
        Tell(RawInput.Release(new(250), pointer: 3));
        Assert.Empty(App.Input.Touches);
        // A finger does not hover, so its release also brings a leave, which the tap in the first
        // test does not.
        Assert.Equal("Button leave", Notes.Heard[^1]);
    }

    [Fact]
    public void What_goes_while_it_is_pressed_hears_no_more()
    {
        Tell(RawInput.Press(new(250)));
        // The card below is entered in its place, but it hears neither a release nor a click for a
        // press it never had.
        button.DestroyNow();
        Tell(RawInput.Release(new(250)));
        Assert.Equal(["Button enter", "Button press Primary", "Card enter"], Notes.Heard);
    }

    [Fact]
    public void One_router_works_and_the_next_takes_over()
    {
        var first = InputRouter.Current!;
        // The second router must stay idle while the first is there, or the tap would be counted
        // twice.
        var second = new Node("Another").Add<InputRouter>();
        Assert.Same(first, InputRouter.Current);
        Hand.Tap("Button");
        Assert.Equal(1, Notes.Heard.Count(note => note == "Button click"));
        first.Node.Destroy();
        Hand.Wait(0.1);
        Assert.Same(second, InputRouter.Current);
        Hand.Tap("Button");
        Assert.Equal(2, Notes.Heard.Count(note => note == "Button click"));
    }

    [Fact]
    public void Without_any_router_the_player_is_still_heard()
    {
        InputRouter.Current!.Node.Destroy();
        Hand.Wait(0.1);
        Hand.Tap("Button");
        Assert.Contains("Button click", Notes.Heard);
        // One router has been supplied in place of the destroyed one, and only one.
        Assert.Single(Find.All<InputRouter>());
    }

    [Fact]
    public void A_pointer_at_rest_costs_no_memory()
    {
        Tell(RawInput.Move(new(250)));
        // This first second lets one-time allocations happen before the measuring starts.
        Hand.Wait(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Hand.Wait(1);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    public void Dispose() => page.Dispose();

    /// <summary>
    /// Each input gets a frame of its own, so a press and its release are never handled in the same
    /// one.
    /// </summary>
    static void Tell(params RawInput[] inputs)
    {
        foreach (var input in inputs)
        {
            App.Input.Hear(input);
            Hand.Frame();
        }
    }
}
