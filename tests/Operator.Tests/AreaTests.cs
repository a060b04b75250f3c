/*
 * Tries the ground that areas stand on, by running small areas of its own in a Town: Shop takes
 * bookings, refusals and photos, Broken throws, and Hen and Egg need each other. The tests sign
 * people in, send requests as the app would, and then look at the answers and at the ledger,
 * wallets or sessions behind them. Time moves by Town.Skip, so minutes and whole session lives
 * pass without waiting. Together they pin down what an area may rely on without code of its own.
 */
using System.Net;
using System.Net.Http.Json;
using SkiaSharp;

namespace LudoMivel.Operator.Tests;

/// <summary>What a new area can lean on.</summary>
public class AreaTests
{
    sealed class Shop(Ledger ledger, Wallets wallets, Uploads uploads) : IArea
    {
        public void Map(Desk desk)
        {
            desk.Post("shop/buy", Buy);
            desk.Post("shop/guess", Guess);
            // This route reads the body into a record at once, while Buy picks out its fields one
            // by one. Values that do not fit must be refused both ways.
            desk.Post("shop/order", ask => new { letters = ask.Read<Purchase>().Order.Length });
            desk.Upload("shop/photo", "photo",
                ask => new { id = uploads.Keep(ask.Player, ask.Photo ?? throw Photo.NoPicture()) }, longestSide: 100);
        }

        object Buy(Ask ask)
        {
            var (price, coins) = (ask.Amount("price"), ask.Int("coins", 1, 1000));
            // The kind and the order number name the booking, so a repeat is recognised and
            // returns false. The lines cancel out per currency: for 1000 in cash and 50 coins,
            // -1000 + 1000 and -50 + 50.
            var isNew = ledger.Book(new("pack", ask.Needed("order"), "Coin pack"),
            [
                .. wallets.Paying(ask.Player, price), new(Account.Fees(ask.Player.Currency), price),
                new(Account.Mint, -coins), new(Account.Coins(ask.Player), coins)
            ]);
            return new { is_new = isNew };
        }

        object Guess(Ask ask)
        {
            // A fresh reference each time means that every run of this method would give another
            // coin. Only the request's key can keep a repeat from counting.
            wallets.GiveCoins(new("try", $"{Guid.NewGuid()}", "A try"), ask.Player, 1);
            var wrong = new Refusal(403, "WRONG_CODE", "This code is wrong.");
            // The same refusal goes out either way. Returning it keeps the coin already given,
            // throwing it takes the coin back.
            return ask.Flag("counts") ? wrong : throw wrong;
        }
    }

    sealed record Purchase(string Order, decimal Price, int Coins);

    /// <summary>
    /// Fails both in the regular work and while the page is drawn, so one area serves to test both.
    /// </summary>
    sealed class Broken : IArea
    {
        public void Turn() => throw new InvalidOperationException("It broke.");

        public IEnumerable<Section> Sections() => throw new InvalidOperationException("It broke.");
    }

    sealed record Hen(Egg Egg) : IArea;

    sealed record Egg(Hen Hen, int Size);

    /// <summary>
    /// Sorted names are compared as whole lists, so a missing area fails as well as one listed
    /// twice. The areas in this class live in another assembly and do not count.
    /// </summary>
    [Fact]
    public void Every_area_is_on_the_list_once() => Assert.Equal(
        typeof(IArea).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IArea)))
            .Select(type => type.Name).Order(),
        AreaList.All.Select(type => type.Name).Order());

    [Fact]
    public void Areas_that_need_each_other_are_named() =>
        Assert.Contains("Hen needs Egg needs Hen", Assert.ThrowsAny<Exception>(Town.With<Hen>).Message);

    [Fact]
    public async Task A_failing_area_stops_neither_the_work_nor_the_page_of_the_others()
    {
        await using var town = Town.With<Broken>();
        var person = await town.SignIn("<Amie>");
        await person.Join("duel", 100);
        // The failure is reported only after the others have had their turn: the stake of 100 is
        // back, and the cash is 1000 again.
        Assert.Throws<AggregateException>(() => town.Skip(TimeSpan.FromMinutes(1)));
        Assert.Equal(1000, await person.Cash());

        var page = await person.Http.GetAsync("/");
        Assert.Equal("DENY", page.Headers.GetValues("X-Frame-Options").Single());
        var html = await page.Content.ReadAsStringAsync();
        Assert.Contains("&lt;Amie&gt;", html);
        // Splitting at a text that occurs once gives two pieces, so one piece after the first
        // means that exactly one section failed.
        Assert.Single(html.Split("This cannot be shown")[1..]);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public async Task A_returned_refusal_keeps_what_was_done_and_a_thrown_one_does_not(bool counts, int kept)
    {
        await using var town = Town.With<Shop>();
        var amie = await town.SignIn("Amie");
        amie.Http.DefaultRequestHeaders.Add("Idempotency-Key", "once");
        // Both requests carry the same Idempotency-Key. The second must repeat the answer without
        // running Guess again, or two coins would be there instead of one.
        for (var again = 0; again < 2; again++)
            Assert.Equal(403, (int)(await amie.Post("shop/guess", new { counts }))["http"]!);
        Assert.Equal(kept, town.Get<Wallets>().Coins(town.Get<Players>().WithId(amie.Id)));
    }

    [Fact]
    public async Task Coins_are_bought_in_one_booking_once_and_leave_a_receipt()
    {
        await using var town = Town.With<Shop>();
        var amie = await town.SignIn("Amie");
        async Task<string> Buy(string order, decimal price, int coins) =>
            (string)(await amie.Post("shop/buy", new { order, price, coins }))["code"]!;

        // The second time there is no play money left to pay from, and it is still the same purchase.
        Assert.Equal(["", "", "REFERENCE_CONFLICT", "INSUFFICIENT_BALANCE"],
            [await Buy("a", 1000, 50), await Buy("a", 1000, 50), await Buy("a", 1000, 60), await Buy("b", 1, 50)]);

        var (ledger, player) = (town.Get<Ledger>(), town.Get<Players>().WithId(amie.Id));
        var receipt = ledger.History(player, 1).Single();
        Assert.Equal(("pack", "a", -1000, 50), (receipt.Kind, receipt.Reference, receipt.Cash, receipt.Coins));
        // Directly before the purchase lies the welcome and nothing else, so neither the repeat
        // nor the refused orders left a booking.
        Assert.Equal("welcome", ledger.History(player, 9, before: receipt.Id).Single().Kind);
        town.AssertBooksBalance();
        town.AssertBooksBalance(Account.Coin);
    }

    /// <summary>
    /// Among the rows are a price with a third decimal, one with a comma, and numbers one above
    /// what a long and an int can hold.
    /// </summary>
    [Theory]
    [InlineData("""{"order":["a"],"price":1}""")]
    [InlineData("""{"order":null,"price":1}""")]
    [InlineData("""{"price":1}""")]
    [InlineData("""{"order":"a","price":-1}""")]
    [InlineData("""{"order":"a","price":1.005}""")]
    [InlineData("""{"order":"a","price":"1,5"}""")]
    [InlineData("""{"order":"a","price":9223372036854775808}""")]
    [InlineData("""{"order":"a","price":1,"coins":2147483648}""")]
    [InlineData("""{"order":"a","price":1,"coins":"many"}""")]
    public async Task A_value_that_does_not_fit_is_refused_and_not_guessed_at(string json)
    {
        await using var town = Town.With<Shop>();
        var amie = await town.SignIn("Amie");
        foreach (var path in new[] { "shop/buy", "shop/order" })
            Assert.Equal(400, (int)(await amie.Http.PostAsync(path, new StringContent(json))).StatusCode);
    }

    [Fact]
    public async Task Only_whole_pictures_are_kept_and_only_their_pixels()
    {
        await using var town = Town.With<Shop>();
        var amie = await town.SignIn("Amie");
        var png = Picture(400, 200, SKEncodedImageFormat.Png);
        // That is 25,005,000 pixels and too many, while the 24,500,000 of the picture in the next
        // test are accepted.
        var huge = Picture(5001, 5000, SKEncodedImageFormat.Png);
        byte[][] unfit = [[], "<svg/>"u8.ToArray(), png[..(png.Length / 2)], huge];
        foreach (var photo in unfit)
            Assert.Equal(400, (int)(await amie.Http.PostAsJsonAsync("shop/photo", new { photo })).StatusCode);

        // A camera held on its side notes so in the file, where it also notes the place.
        byte[] turned = [.. "Exif\0\0MM\0*\0\0\0\b\0\x01\x01\x12\0\x03\0\0\0\x01\0\x06\0\0\0\0\0\0Banjul"u8];
        var jpeg = Picture(400, 200, SKEncodedImageFormat.Jpeg);
        // A JPEG begins with the two bytes FF D8, so the note goes in right after them and the
        // picture follows without its own pair. The length counts its own two bytes, hence the +
        // 2, and its high byte of 0 holds only while the note is short.
        byte[] file = [0xFF, 0xD8, 0xFF, 0xE1, 0, (byte)(turned.Length + 2), .. turned, .. jpeg[2..]];
        var form = new MultipartFormDataContent { { new ByteArrayContent(file), "photo", "../me.jpg" } };
        var id = (string)(await Person.Read(amie.Http.PostAsync("shop/photo", form)))["id"]!;

        var kept = await amie.Http.GetByteArrayAsync(Uploads.PathOf(id));
        // The 400 x 200 picture is turned to 200 x 400 and then shrunk until its longer side is
        // 100.
        Assert.Equal(new(50, 100), SKBitmap.DecodeBounds(kept).Size);
        Assert.Equal(-1, kept.AsSpan().IndexOf("Banjul"u8));
    }

    [Fact]
    public async Task Nobody_waits_while_a_large_picture_is_drawn()
    {
        await using var town = Town.With<Shop>();
        var (amie, ba) = (await town.SignIn("Amie"), await town.SignIn("Ba"));
        var photo = Picture(5000, 4900, SKEncodedImageFormat.Png);
        var uploads = Send(photo, photo, photo, photo);
        var answered = 0;
        // Ba asks for as long as the uploads run. If drawing blocked everyone else, only a few
        // answers would fit in.
        for (; !uploads.IsCompleted; answered++) await ba.Cash();
        Assert.True(answered > 50, $"{answered}");

        // An app sends it again after a broken line. Nobody else's picture waits for all that one player sends.
        Assert.All(await uploads, status => Assert.Equal(HttpStatusCode.OK, status));
        // One row more makes it a different picture, so it cannot pass as a repeat of the first.
        var (another, answers, tries) = (Picture(5000, 4901, SKEncodedImageFormat.Png), new HttpStatusCode[2], 0);

        // On a busy machine one may be drawn before the other comes, but not each time.
        do answers = await Send(photo, another);
        while (answers.All(status => status == HttpStatusCode.OK) && ++tries < 10);
        // Sorting puts 200 before 429, so it does not matter which of the two was turned away.
        Assert.Equal([HttpStatusCode.OK, HttpStatusCode.TooManyRequests], answers.Order());

        Task<HttpStatusCode[]> Send(params byte[][] photos) => Task.WhenAll(photos.Select(photo => Task.Run(
            async () => (await amie.Http.PostAsJsonAsync("shop/photo", new { photo })).StatusCode)));
    }

    [Fact]
    public async Task A_session_lives_while_it_is_used_and_ends_with_its_device()
    {
        await using var town = new Town();
        var amie = await town.SignIn("Amie");
        var (sessions, player) = (town.Get<Sessions>(), town.Get<Players>().WithId(amie.Id));
        async Task<string> CodeWith(string token)
        {
            amie.Http.DefaultRequestHeaders.Authorization = new("Bearer", token);
            return (string)(await amie.Get("wallet/get-wallet.php"))["code"]!;
        }

        var (old, phone) = (sessions.Begin(player, "old phone"), sessions.Begin(player, "phone"));
        sessions.EndAll(player, exceptOn: "phone");
        Assert.Equal(["AUTH_SESSION_REVOKED", ""], [await CodeWith(old), await CodeWith(phone)]);
        for (var month = 0; month < 2; month++)
        {
            // Each use starts the session's life afresh. Two waits of one minute less than Life
            // are together longer than Life, and the token still works.
            town.Skip(Sessions.Life - TimeSpan.FromMinutes(1));
            Assert.Equal("", await CodeWith(phone));
        }
        // This time a whole Life passes without use, and the code differs from that of a session
        // ended on purpose.
        town.Skip(Sessions.Life);
        Assert.Equal("AUTH_SESSION_EXPIRED", await CodeWith(phone));
    }

    static byte[] Picture(int width, int height, SKEncodedImageFormat format)
    {
        // One byte a pixel keeps the largest pictures here near 25 MB in memory.
        using var bitmap = new SKBitmap(width, height, SKColorType.Gray8, SKAlphaType.Opaque);
        bitmap.Erase(SKColors.Gray);
        return bitmap.Encode(format, 90).ToArray();
    }
}
