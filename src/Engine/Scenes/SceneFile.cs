using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Scenes;

/// <summary>A scene's file: a template whose topmost element also names the parent scene.</summary>
sealed class SceneFile
{
    public SceneFile(ContentCatalog catalog, DataNode root)
    {
        if (root.Name != "Scene") throw root.Error($"a scene file begins with <Scene>, not <{root.Name}>");
        if (root["definitions"] is { Text: not "own" } word) throw word.Error($"'definitions' can only be \"own\", not \"{word.Text}\"");
        Parent = root["parent"];
        HasOwnDefinitions = root["definitions"] != null;
        var objects = root.Without("parent", "definitions") with { Name = "Object" };
        Blueprint = BlueprintCompiler.Compile(catalog, new TemplateExpander(catalog).Expand(objects, "Scene"));
    }

    public DataNode? Parent { get; }

    /// <summary>Whether definitions are loaded afresh for this scene and its children, and get their services from it.</summary>
    public bool HasOwnDefinitions { get; }

    public Blueprint Blueprint { get; }

    public void CheckParent(ContentCatalog catalog)
    {
        if (Parent != null && !catalog.HasScene(Parent.Text!)) throw Parent.Error($"there is no scene '{Parent.Text}'");
    }
}
