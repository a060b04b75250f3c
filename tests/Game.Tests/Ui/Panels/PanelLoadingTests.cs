/*
 * Drives two gallery scenes by taps and waits for texts they show, so the tests depend on the
 * wording and node names in those scenes.
 */
namespace LudoMivel.Game.Tests.UiArea;

/// <summary>Two scenes of the gallery by taps: panels found by name, and taps that something takes.</summary>
public sealed class PanelLoadingTests : PanelKitTest
{
    [Fact]
    public void Panels_are_found_by_name_made_ready_and_left_by_Back()
    {
        OpenGallery("Panels.Loader");
        Hand.Tap("ResponsiblePlayButton");
        Hand.WaitFor("The glow came as the panel was made ready.");
        Assert.True(Hand.Sees("Light"));
        Hand.Back();
        Hand.WaitFor("Responsible Play: closed");

        // No LegalPanel is left under its plain name, so the backup opens, and its back button
        // carries the backup's name.
        Hand.Tap("LegalButton");
        Hand.WaitFor("Only a backup copy of this panel is left. It will do.");
        Assert.False(Hand.Sees("Light"));
        Hand.Tap("LegalPanel_SceneBackupBackButton");
        Hand.WaitFor("Legal: closed");
        Assert.Empty(Logged(LogLevel.Error));
    }

    [Fact]
    public void The_scanner_lets_taps_through_to_a_buried_button()
    {
        OpenGallery("Chrome.BlockedTaps");
        var buried = Named("BuriedButton").Box;
        Hand.TapAt(buried.ToScreen(buried.Rect.Center));
        // The same point is tapped before and after the scan; the 0 proves that something covered
        // the button at first.
        Assert.True(Hand.Sees("Taps: 0"));
        Hand.Tap("ScanButton");
        Hand.TapAt(buried.ToScreen(buried.Rect.Center));
        Hand.WaitFor("Taps: 1");
    }
}
