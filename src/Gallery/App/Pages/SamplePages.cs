/*
 * Holds fixed HTML that PageGallery hands to PageReader and then shows in the page view. Each
 * constant is a raw string: the indentation of its closing quotes is cut from every line, so no
 * line of text may start further left. Many end tags are left out, as HTML allows, so the reader
 * has to close those elements by itself.
 */
namespace LudoMivel.Gallery;

/// <summary>Between them, every element to which the page view gives a look.</summary>
static class SamplePages
{
    /// <summary>
    /// The list items have no end tags and one holds a list of its own, so a wrong close shows as
    /// wrong nesting. The escaped brackets near the end must come out as visible characters and not
    /// open an element.
    /// </summary>
    public const string Article = """
        <title>Legal Center</title>
        <h1>Game Rules</h1><p><small>Rules for every game mode</small></p>
        <p>Every step counts in LudoMivel, and the <em>clock</em> ends the match. Read the
        <a href="/app-legal/?page=terms">Terms of Use</a> before you play for money.</p>
        <h2>Scoring</h2>
        <ol><li>All four tokens start on the board. You need no six to begin.<li>Every step earns <b>one point</b>.
        <li>A token that reaches home <mark>doubles its points</mark>.</ol>
        <h2>Turns</h2>
        <ul><li>Another turn follows:<ul><li>a six,<li>a capture.</ul><li>You have 12 seconds for a turn.</ul>
        <aside>Practice against Mr Mivel is always free.</aside>
        <hr><p><small>Tags such as &lt;b&gt; are shown as they were written.</small></p>
        <a class="button quiet" href="/app-legal/">All documents</a>
        """;

    /// <summary>
    /// With two forms, the required name in the second does not hold back a choice in the first.
    /// There the tapped button sends its own value, such as id=1.
    /// </summary>
    public const string Accounts = """
        <title>Sign in</title>
        <header><img src="/art/Brand/mivelWelcome.svg" alt="" height="130"><h1>Who is playing?</h1>
        <p>Choose an account on this computer.</p></header>
        <form method="post"><nav>
        <button name="id" value="1"><img src="/art/Avatars/avatar_1.svg" alt="">Amie <small>Gambia</small></button>
        <button name="id" value="2"><img src="/art/Avatars/avatar_2.svg" alt="">Chidi <small>Nigeria</small></button>
        </nav></form>
        <form method="post"><label>Or begin with a new name<input name="name" placeholder="Your name" required></label>
        <button>Create account</button></form>
        <aside>These are local play accounts. Their money is not real.</aside>
        """;

    /// <summary>
    /// The radios share one name, so one choice replaces the other. Neither button has a type, so
    /// in HTML both submit, and formnovalidate lets Cancel skip the checks.
    /// </summary>
    public const string Checkout = """
        <title>Secure payment</title>
        <header><p>Deposit to your wallet</p><p class="amount">D 500.00</p></header>
        <dl><dt>Account<dd>Amie<dt>Fee<dd>None<dt>Reference<dd>DEP-20481</dl>
        <form method="post"><fieldset><legend>Pay with</legend>
        <label><input type="radio" name="way" value="mobile" checked>Mobile money <small>Ending in 4821</small></label>
        <label><input type="radio" name="way" value="bank">Bank transfer <small>Within a few minutes</small></label>
        </fieldset>
        <button>Pay D 500.00</button><button class="quiet" formnovalidate>Cancel</button></form>
        """;

    /// <summary>
    /// The fields start in different states: the number has 7 characters where minlength asks for
    /// 10, the required email is empty, and the PIN is disabled, which in HTML keeps it out of the
    /// post. Two fields follow the button.
    /// </summary>
    public const string Form = """
        <title>Payout account</title>
        <h1>Where shall we pay you?</h1>
        <aside role="alert">This account number was not found.</aside>
        <form method="post">
        <label>Bank<select name="bank"><option>River Bank<option>Coast Savings<option>Savanna Trust<option>Harbour Bank
        <option>Baobab Credit<option>Palm Savings<option>Delta Mutual</select></label>
        <label>Account number<input name="number" value="0123456" required minlength="10">
        <small>Ten digits</small></label>
        <label>Email for receipts<input name="email" type="email" placeholder="you@mail.example" required></label>
        <label><input type="checkbox" name="own" checked required>This account is in my own name</label>
        <button>Save account</button>
        <label>Anything else?<textarea name="note" placeholder="Optional"></textarea></label>
        <label>PIN<input name="pin" type="password" value="1234" disabled></label></form>
        """;

    /// <summary>
    /// A new row or cell closes the one before it. The class on the figures stands in head and body
    /// alike, so a new column of numbers needs it in both.
    /// </summary>
    public const string Table = """
        <title>Leaderboard</title>
        <header><img src="/art/Modes/localCup.svg" alt="" height="120"><h1>Local Cup</h1>
        <p>Ends in 2 h 14 min</p></header>
        <aside role="status">You are among the prizes.</aside>
        <table><tr><th>#<th>Player<th class="number">Score<th class="number">Prize
        <tr><td>1<td>Fatou Jallow<td class="number">214<td class="number">D 2,500
        <tr><td>2<td>Chukwuemeka Oluwaseun Adeyemi<td class="number">198<td class="number">D 1,200
        <tr aria-current="true"><td>3<td>You<td class="number">187<td class="number">D 600
        <tr><td>4<td>Ebrima Ceesay<td class="number">171<td class="number">D 250
        <tr><td>5<td>Binta Sowe<td class="number">96<td class="number">–</table>
        """;
}
