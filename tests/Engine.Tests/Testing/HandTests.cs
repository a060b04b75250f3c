/*
 * Checks that Hand.Tap explains why a tap can't reach its target. One page holds a thing for each
 * obstacle, and every case taps one of them and looks for the reason in the exception.
 */
using LudoMivel.Engine.Tests.Controls;

namespace LudoMivel.Engine.Tests.Testing;

public class HandTests
{
    [Theory]
    [InlineData("Missing", "Nothing on the screen is called \"Missing\"")]
    [InlineData("Covered", "\"Covered\" is covered by Page/Cover")]
    [InlineData("Outside", "\"Outside\" is not on the screen")]
    [InlineData("Hidden", "Nothing on the screen")]
    [InlineData("Only a text", "\"Only a text\" takes no taps")]
    public void It_says_why_it_cannot_reach_a_thing(string what, string reason)
    {
        using var page = new Page();
        page.Area("Covered", 100, 100, 100, 100).Add<Button>();
        // Reaches from 50 to 250 both ways and is added later, so it lies over the whole of the
        // area from 100 to 200.
        page.Area("Cover", 50, 50, 200, 200).Add<Button>();
        page.Area("Outside", 2000, 100, 100, 100);
        page.Area("Hidden", 500, 100, 100, 100).Active = false;
        var text = page.Area("Text", 500, 500, 200, 100);
        text.Get<Picture>()!.TakesHits = false;
        // This one is looked for by the words it shows, not by the name of its node. Picture and
        // label both refuse hits, so nothing there could take the tap.
        new Node("Words", text).Add<Label>(label => (label.Text, label.TakesHits) = ("Only a text", false));
        var error = Assert.Throws<HandException>(() => Hand.Tap(what));
        Assert.Contains(reason, error.Message);
        // The message ends in "See " and the path of a picture file; the 4 skips that word. The
        // file is deleted here, as it lies outside anything the page clears up.
        var picture = error.Message[(error.Message.IndexOf("See ") + 4)..];
        Assert.True(File.Exists(picture));
        File.Delete(picture);
    }
}
