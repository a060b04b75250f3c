/*
 * Drives the sign-in page through Hand: Create enters a name and Choose taps a listed one, each
 * after OpenChooser has waited for the page.
 */
namespace LudoMivel.Game.Tests;

/// <summary>The taps from the login screen through the operator's sign-in page.</summary>
static class AccountChooser
{
    public static void OpenChooser()
    {
        Hand.Tap("GoogleLoginButton");
        WaitForChooser();
    }

    public static void WaitForChooser()
    {
        Hand.WaitFor("name");
        Hand.Wait(0.2);
    }

    /// <summary>
    /// Expects the chooser to be open already.
    /// </summary>
    public static void Name(string name)
    {
        Hand.Fill("name", name);
        Hand.Press(Key.Enter);
    }

    public static void Create(string name)
    {
        OpenChooser();
        Name(name);
    }

    public static void Choose(string name)
    {
        OpenChooser();
        Hand.Tap(name);
    }
}
