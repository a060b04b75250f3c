namespace LudoMivel.Game;

public sealed partial class HomePrototypeLayout
{
    /// <summary>A button with a drawn face: plain, a gold call to action, or an item of the navigation bar.</summary>
    public sealed record Control(Button Button, ProfileCardSurface Face, Label? Label = null, bool Gold = false)
    {
        static readonly Color RestingItem = Color.Hex("#8EA5BD");

        public ActivityPrototypeIcon? Icon { get; init; }

        public bool Nav { get; init; }

        /// <summary>The navigation item of the page that is shown.</summary>
        public bool Selected { get; set; }

        public Color LabelColor => Gold ? Color.Black : Nav ? ItemColor : ActivityPrototypeLayout.White;

        public Color IconColor => Nav ? LabelColor : Gold ? Color.Black : ActivityPrototypeLayout.Gold;

        Color ItemColor => Selected ? ActivityPrototypeLayout.Gold : RestingItem;

        public void Paint()
        {
            LabelInk.Ask(Label, LabelColor);
            Icon.OrNull()?.Color = IconColor;
        }
    }
}
