/*
 * Opens the page view over a scene for each entry, where Page parses sample HTML and passes
 * through State, and State opens the view and lets a callback decide what it shows.
 */
namespace LudoMivel.Gallery;

/// <summary>The page view with each kind of page and in each state: "Page.Form", "Page.Error".</summary>
public static class PageGallery
{
    public static readonly SceneEntry[] Entries =
    [
        Page("Article", Sites.Local.legal, SamplePages.Article),
        Page("Accounts", Sites.Local.signIn, SamplePages.Accounts),
        Page("Checkout", Sites.Local.payment, SamplePages.Checkout),
        Page("Form", Sites.Local.payment, SamplePages.Form),
        Page("Table", Sites.LocalApi, SamplePages.Table),
        State("Loading", Sites.Local.payment, _ => { }),
        State("Error", Sites.Local.payment, view => view.Show(PageTrouble.Offline)),
    ];

    /// <summary>
    /// The host is a bare name, since the scheme is added here and in State.
    /// </summary>
    static SceneEntry Page(string name, string host, string html) =>
        State(name, host, view => view.Show(PageReader.Read(html, new($"https://{host}/"))));

    static SceneEntry State(string name, string host, Action<PageView> show) =>
        OverlayGalleryScene.Over($"Page.{name}", _ =>
        {
            var view = PageView.OpenEmpty(host);
            // Comes before the callback, so the empty one of Loading leaves this state on view.
            view.ShowLoading(new($"https://{host}/"));
            show(view);
        });
}
