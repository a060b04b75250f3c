/*
 * Drives the home scene by taps and checks the ways out of it and back: practice and quitting it,
 * a match result, and the gallery's overlays. Server replies are set up with phone.Answer before
 * the scene that asks for them opens, and phone.Pass lets time go by. The assertions then read
 * what the player sees and which requests were sent.
 */
namespace LudoMivel.Game.Tests.AppArea;

public sealed class HomeSceneTests : AtHome
{
    [Theory, InlineData(Phone.Home), InlineData(Login)]
    public void PracticeIsATapAwayAndLeadsHome(string start)
    {
        Open(start);
        Assert.Empty(App.Scenes.Active!.EmptyReferences);
        Hand.Tap("Practice with Mr Mivel");
        Hand.WaitFor("BoardFrame");
        Hand.Tap(Find.First<MrMivelPracticeController>()!.SettingsButton.Node);
        Hand.Tap("Quit match");
        Hand.Tap("Leave");
        Hand.WaitUntil(() => Scene == Phone.Home);
    }

    [Fact]
    public void ThePracticeResultLeadsHome()
    {
        Open(MrMivelPracticeController.SceneName);
        Banner.Run(MrMivelSharedResult.Show(0, 90, 40, null, null, () => { }));
        phone.Pass(4);
        Hand.Tap("Home");
        Hand.WaitUntil(() => Scene == Phone.Home && Hand.Sees("PracticeButton"));
    }

    [Fact]
    public void AMatchThatEndedMeanwhileShowsItsResultAtHomeOnce()
    {
        phone.Matched();
        // Leaves match 77 to be resumed by home. The session reply calls it terminal, so home
        // fetches the result instead of going back to the board.
        MatchExit.ResumeThroughHome(Phone.Board, "77", 1, 200);
        phone.Answer(SessionReply.Path, 200, """{"success":true,"started":true,"terminal":true}""");
        const string Winner =
            """{"user_id":101,"seat_no":1,"display_name":"Amie","rank":1,"is_winner":true,"score":40}""";
        phone.Answer("match/get-match-result.php", 200, $$"""
            {"success":true,"match":{"match_id":77,"max_players":2},"local_player":{{Winner}},"players":[{{Winner}}]}
            """);
        Open();
        phone.Pass(4);
        Assert.True(PendingMatchResultState.IsShowing);
        Hand.Tap("Home");
        phone.Pass(15);
        // Time and a regained focus are both chances to fetch the result again; the single request
        // below, and a practice button that can be tapped, show that it isn't.
        App.Frame.TellFocus(true);
        phone.Pass(2);

        Assert.Single(phone.Sent("match/get-match-result.php"));
        Hand.Tap("PracticeButton");
        Hand.WaitFor("BoardFrame");
    }

    [Fact]
    public void EveryOverlayOpensAlone()
    {
        App.Scenes.Register(OverlayGalleryScene.Entries);
        phone.Answer("auth/profile/get_profile.php", 200, """{"success":true,"data":{"country_code":"GM"}}""");
        phone.Answer("home/get-practice-academy.php", 200, """{"success":true,"practice":{"games_left":50}}""");
        Open();
        foreach (var entry in OverlayGalleryScene.Entries)
        {
            // A banner left up by the entry before would block the tap as well, and so hide an
            // overlay that lets it through.
            Banner.HideImmediate();
            phone.GoTo(entry.Name);
            Assert.False(Hand.Try(() => Hand.Tap("PracticeButton")));
        }
        Assert.Empty(phone.Log.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Text));
    }
}
