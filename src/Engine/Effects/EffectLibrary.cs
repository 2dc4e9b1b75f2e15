/*
 * Lists the recipe files when it is built, but Get parses one only when it is asked for and then
 * serves it from _recipes. The recipe's drawings are checked against the art before that, so a
 * misspelt name fails here and not while painting.
 */
using Brimvale.Engine.Drawing;

namespace Brimvale.Engine.Effects;

/// <summary>The recipes of content/effects, each read when it is first asked for.</summary>
public sealed class EffectLibrary(ContentFolder content, ArtLibrary art)
{
    readonly Dictionary<string, string> _paths =
        content.Files("effects", "*.json").ToDictionary(path => Path.GetFileNameWithoutExtension(path));
    readonly Dictionary<string, EffectRecipe> _recipes = [];

    public IEnumerable<string> Names => _paths.Keys;

    public bool Contains(string name) => _paths.ContainsKey(name);

    public EffectRecipe Get(string name)
    {
        if (_recipes.TryGetValue(name, out var recipe)) return recipe;
        if (!_paths.TryGetValue(name, out var path))
        {
            throw new ContentException($"content/effects/{name}.json", 0, "there is no such effect");
        }

        recipe = EffectRecipe.Parse(content.NameOf(path), File.ReadAllText(path));
        foreach (var drawing in recipe.Layers.SelectMany(layer => layer.Drawings))
        {
            if (!art.Contains(drawing.Text)) throw drawing.Error($"there is no drawing '{drawing.Text}'");
        }
        // Kept only after the checks, so a broken recipe throws again at the next request.
        return _recipes[name] = recipe;
    }
}
