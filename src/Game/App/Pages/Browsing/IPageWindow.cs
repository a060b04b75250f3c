namespace LudoMivel.Game;

/// <summary>What shows the pages that a <see cref="PageBrowser"/> brings.</summary>
interface IPageWindow
{
    void ShowLoading(Uri address);

    void Show(PageDocument page, PageMemory? memory);

    void Show(PageTrouble trouble);

    /// <summary>Nothing new has come; the page that was there goes on.</summary>
    void Stay();

    PageMemory? Remember();

    void Close();
}
