namespace LudoMivel.Game;

/// <summary>Words that answer what they are said of, so that a builder can nest as its objects do.</summary>
public static class Nesting
{
    extension(Node node)
    {
        public Node With(Action<Node> children)
        {
            children(node);
            return node;
        }

        /// <summary>Adds a component that needs no setting up.</summary>
        public Node Carrying<T>() where T : Component, new() => node.Add<T>().Node;

        public Node Hidden()
        {
            node.Active = false;
            return node;
        }

        public Node Clipped() => node.Carrying<ClipRect>();
    }

    extension<T>(T component) where T : Component
    {
        public T With(Action<Node> children)
        {
            children(component.Node);
            return component;
        }
    }
}
