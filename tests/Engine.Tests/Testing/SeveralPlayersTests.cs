/*
 * Checks that several players can share one test, each with an app of their own, while one time
 * passes for them all. What is handed to Do or Ask runs in that player's app, and results come
 * back to the test. Two pages talk through one shared queue: Ada's tap enqueues a word, her wait
 * moves time on, and Ben's coroutine takes the word out.
 */
using System.Collections;
using System.Collections.Concurrent;
using LudoMivel.Engine.Tests.Controls;

namespace LudoMivel.Engine.Tests.Testing;

public class SeveralPlayersTests
{
    [Fact]
    public void Each_has_an_app_of_their_own_and_time_passes_for_all()
    {
        using var players = new SeveralPlayers("Ada", "Ben");
        var post = new ConcurrentQueue<string>();
        foreach (var player in players.All) player.Do(() => Post.Open(post));

        players["Ada"].Do(() =>
        {
            Hand.Tap("Send");
            Hand.Wait(2);
        });
        var ben =
            players["Ben"].Ask(() => (App.Clock.RealTime, Find.First<Post>()!.Heard, Find.First<Post>()!.Awaited));
        Assert.Equal(("hello", 1), (ben.Heard, ben.Awaited));
        Assert.Equal(ben.RealTime, players.Time.GetElapsedTime(0).TotalSeconds, 0.00001);
        // Ada waited just as long, but her page has sent, so it leaves the queue alone and Heard
        // stays null.
        Assert.Null(players["Ada"].Ask(() => Find.First<Post>()!.Heard));
        // Outside Do and Ask the test stands in no player's app, so no page is found here.
        Assert.Null(Find.First<Post>());
    }

    [Fact]
    public void A_piece_of_a_test_takes_plain_values_along_and_brings_them_back()
    {
        using var players = new SeveralPlayers("Ada");
        var (name, count) = ("Ada", 0);
        players["Ada"].Do(() =>
        {
            App.Settings.SetText("name", name);
            count = App.Settings.GetText("name").Length;
        });
        Assert.Equal(3, count);
        var error = Assert.ThrowsAny<Exception>(() => players["Ada"].Do(() => Hand.Tap("Nothing")));
        Assert.Contains("\"Nothing\"", error.Message);
    }

    /// <summary>Takes what comes, but for what it sent itself.</summary>
    sealed class Post : Component
    {
        ConcurrentQueue<string> post = null!;
        bool sent;

        public string? Heard;

        public int Awaited;

        public static void Open(ConcurrentQueue<string> post)
        {
            var page = new Page();
            page.Area("Send", 100, 100, 100, 100).Add<Button>().Clicked.Add(() => Find.First<Post>()!.Send());
            page.Root.Add<Post>(opened => opened.post = post);
        }

        protected override void OnStart() => Run(Receive());

        void Send()
        {
            sent = true;
            post.Enqueue("hello");
        }

        IEnumerator Receive()
        {
            // Asking for sent first keeps a sender from taking its own word. While the queue is
            // empty TryDequeue writes null into Heard and the wait goes on.
            yield return Wait.Until(() => !sent && post.TryDequeue(out Heard));
            Count();
        }

        async void Count()
        {
            // Awaited rises only when the continuation has run, so Ben's 1 shows that awaited work
            // is carried on for him too.
            await Task.Yield();
            Awaited++;
        }
    }
}
