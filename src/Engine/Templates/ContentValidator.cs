using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Loads every template, scene and data file and says what is wrong with them.</summary>
public static class ContentValidator
{
    /// <param name="services">Serves the converters that need services. Nothing is injected, so it need not hold the game's.</param>
    public static List<ContentException> FindProblems(ContentCatalog catalog, Container services)
    {
        catalog.RefusesGaps = true;
        List<ContentException> problems = [.. catalog.Definitions.Problems];
        void Check(Action load)
        {
            try
            {
                load();
            }
            catch (ContentException problem)
            {
                problems.Add(problem);
            }
        }

        foreach (var address in catalog.TemplateAddresses)
        {
            Check(() =>
            {
                // A fragment's fields are checked in the templates that use it, which hold its handlers.
                var root = catalog.TemplateRoot(address, place: null);
                if (TemplateExpander.IsFragment(root)) new TemplateExpander(catalog).Expand(root, address);
                else catalog.Template(address).Load();
            });
        }
        foreach (var scene in catalog.SceneKeys) Check(() => catalog.Scene(scene).CheckParent(catalog));

        using var neverStarted = services.CreateChild();
        var library = new DefinitionLibrary(catalog, neverStarted);
        foreach (var entry in catalog.Definitions.Entries)
        {
            Check(() => CheckUnique(catalog.Definitions, entry));
            Check(() => library.InstanceOf(entry));
        }
        foreach (var (template, component, place) in catalog.Expectations)
        {
            Check(() =>
            {
                if (!template.Has(component)) throw place.Error($"the template '{template}' has no {component.ReadableName()}");
            });
        }
        return [.. problems.DistinctBy(problem => problem.Message)];
    }

    static void CheckUnique(DefinitionIndex index, DefinitionEntry entry) => index.Find(entry.Id, entry.Type);
}
