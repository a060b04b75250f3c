using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Http.Json;
using System.Text;
using System.Text.Json.Nodes;
using LudoMivel.Operator;

namespace LudoMivel.Bench;

/// <summary>Players who search for Duels and play them, over real sockets and as often heard as an app.</summary>
sealed class DuelTable(Uri address)
{
    const int Threads = 8;

    /// <summary>An app tells of itself every few seconds.</summary>
    static readonly TimeSpan AskEvery = TimeSpan.FromSeconds(5);

    int missedTurns;

    /// <summary>Milliseconds from each tap to its roll or move.</summary>
    public ConcurrentBag<double> Waits { get; } = [];

    public int MissedTurns => missedTurns;

    public async Task Seat(int count)
    {
        var players = await Task.WhenAll(Enumerable.Range(0, count).Select(Search));
        foreach (var share in players.Chunk((count + Threads - 1) / Threads))
            new Thread(() => Play(share)) { IsBackground = true }.Start();
    }

    static void Play(HousePlayer[] players)
    {
        while (true)
        {
            foreach (var player in players) player.Act();
            Thread.Sleep(10);
        }
    }

    async Task<HousePlayer> Search(int number)
    {
        var http = new HttpClient { BaseAddress = address };
        var reply = await Read(http.PostAsJsonAsync("operator/sign-in", new { name = $"Player {number}" }));
        http.DefaultRequestHeaders.Authorization = new("Bearer", (string)reply["auth_token"]!);
        await http.PostAsync("matchmaking/join-queue.php?mode=duel&contest_type=duel&entry_fee=10", null);
        for (; ; await Task.Delay(500))
        {
            reply = await Read(http.GetAsync("matchmaking/check-matchmaking-status.php?mode=duel"));
            if (!int.TryParse((string?)reply["match_id"], out var match) || match == 0) continue;
            var body = new { match_id = match };
            reply = await Read(http.PostAsJsonAsync("matchmaking/get-gameplay-session.php", body));
            return new(new(match, (int)reply["data"]!["local_seat_no"]!, new TimedNetwork(address, Waits), Ask(http)));
        }
    }

    Func<string, JsonObject, JsonObject> Ask(HttpClient http)
    {
        var (session, askedAt) = (new JsonObject(), 0L);
        return (path, body) =>
        {
            var isSession = path.Contains("session");
            if (isSession && session["started"]?.GetValue<bool>() == true
                && Stopwatch.GetElapsedTime(askedAt) < AskEvery) return session;
            if ((string?)body["action_type"] == "skip") Interlocked.Increment(ref missedTurns);
            var content = new StringContent(body.ToJsonString(), Encoding.UTF8, "application/json");
            var sent = Read(http.PostAsync(path, content));
            if (!isSession) return [];
            askedAt = Stopwatch.GetTimestamp();
            return session = sent.Result;
        };
    }

    /// <summary>Empty while the operator is away.</summary>
    static async Task<JsonObject> Read(Task<HttpResponseMessage> answer)
    {
        try
        {
            return (await (await answer).Content.ReadFromJsonAsync<JsonObject>())!;
        }
        catch (HttpRequestException)
        {
            return [];
        }
    }
}
