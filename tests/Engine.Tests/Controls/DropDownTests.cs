namespace LudoMivel.Engine.Tests.Controls;

public sealed class DropDownTests : IDisposable
{
    static readonly string[] Countries = ["Gambia", "Ghana", "Liberia", "Nigeria", "Senegal", "Sierra Leone"];

    readonly Page page = new();
    readonly DropDown countries;
    readonly List<int> told = [];

    public DropDownTests()
    {
        countries = page.Area("Country", 100, 700, 400, 100).MakeDropDown(Countries);
        countries.Changed.Add(told.Add);
    }

    Node? List => countries.Node.Child("Dropdown List");

    [Fact]
    public void A_tap_opens_the_list_and_another_chooses()
    {
        Hand.Tap("Country");
        Assert.Equal(countries.Template!.Node.SiblingIndex + 1, List!.SiblingIndex);
        Assert.Equal((true, 30000), (List.Get<Canvas>()!.HasOwnOrder, List.Get<Canvas>()!.Order));
        Assert.Equal(384, List.Box.Height);
        var rows = List.AllBelow<Toggle>();
        Assert.Equal(Countries, rows.Select(row => row.Node.GetBelow<Label>()!.Text));
        Assert.Equal("Gambia", Assert.Single(rows, row => row.IsOn).Node.GetBelow<Label>()!.Text);

        Hand.Tap("Sierra Leone");
        Hand.Frame();
        Assert.Equal([5], told);
        Assert.Equal(("Sierra Leone", false), (countries.Caption!.Text, countries.IsOpen));
        Assert.Null(List);
        Assert.Null(Find.Any("Blocker"));
    }

    [Theory]
    [InlineData("beside")]
    [InlineData("back")]
    [InlineData("same")]
    [InlineData("hidden")]
    public void It_closes_without_a_choice(string way)
    {
        Hand.Tap("Country");
        if (way == "beside") Hand.TapAt(new(900, 900));
        else if (way == "back") Hand.Back();
        else if (way == "same") Hand.Tap(List!.FindBelow("Item 0: Gambia")!);
        else countries.Node.Active = false;
        Hand.Frame();
        Assert.False(countries.IsOpen);
        Assert.Empty(told);
        Assert.Null(List);
        Assert.False(App.Back.Press());
    }

    [Fact]
    public void The_list_opens_where_there_is_room_and_is_no_longer_than_its_rows()
    {
        countries.Box.Position = new(100, 50);
        countries.ClearOptions();
        countries.AddOptions("Dalasi", "Naira");
        countries.Value = 1;
        Hand.Tap("Country");
        Assert.Equal(new Rect(0, 100, 400, 192), List!.Box.BoundsIn(countries.Box));
    }

    [Fact]
    public void Its_value_can_be_set_silently_and_stays_within_the_options()
    {
        countries.SetSilently(3);
        Assert.Equal("Nigeria", countries.Caption!.Text);
        countries.Value = 9;
        countries.Value = 5;
        countries.Value = -1;
        Assert.Equal([5, 0], told);
        countries.Options[0] = new("The Gambia");
        countries.ShowValue();
        Assert.Equal("The Gambia", countries.Caption.Text);
        countries.ClearOptions();
        countries.Open();
        Assert.Equal(("", false), (countries.Caption.Text, countries.IsOpen));
    }

    public void Dispose() => page.Dispose();
}
