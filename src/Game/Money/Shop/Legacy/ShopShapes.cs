namespace LudoMivel.Game.Legacy;

/// <summary>The shapes that the older shop panels' passes have in common.</summary>
static class ShopShapes
{
    const float Sensitivity = 28;

    extension(Node node)
    {
        /// <summary>A row of its parent's column, just so high whatever is in it.</summary>
        public LayoutHint AsRow(float height)
        {
            node.Unfit();
            return node.Box.HangFromTop().Put(Vector2.Zero, new(0, height)).AskForRow(height);
        }

        /// <summary>Takes the height that the other rows of its column leave.</summary>
        public void TakeRest(float least)
        {
            var hint = node.GetOrAdd<LayoutHint>();
            (hint.FlexibleHeight, hint.MinHeight) = (1, least);
            node.Get<FitContent>()?.Height = Fit.Off;
        }

        /// <summary>Its buttons are drawn and hit before the lists around it.</summary>
        public void RaiseTo(int order)
        {
            var canvas = node.GetOrAdd<Canvas>();
            (canvas.HasOwnOrder, canvas.Order) = (true, order);
            node.GetOrAdd<HitTester>();
        }
    }

    public static void MakeElastic(this ScrollView scroll) =>
        (scroll.Horizontal, scroll.Vertical, scroll.Movement, scroll.Sensitivity) =
            (false, true, ScrollMovement.Elastic, Sensitivity);
}
