/*
 * Registered templates are keyed by the panel class on their topmost object. Has and TemplateOf
 * both go through Candidates, which narrows the choice by class, and TemplateOf insists on exactly
 * one result.
 */
namespace Brimvale.UI.Panels;

/// <summary>
/// Finds the template for a panel class or interface: the registered one, else the one that the content has for the class.
/// </summary>
sealed class PanelLoader(ContentCatalog catalog, string sceneName)
{
    readonly Dictionary<Type, Template> _registered = [];

    public static Type PanelClassOf(Template template) =>
        template.RootComponents.FirstOrDefault(type => type.IsAssignableTo(typeof(AUIPanel)))
        ?? throw new InvalidOperationException($"The template '{template}' has no panel on its topmost object");

    public void RegisterPanel(Template template)
    {
        var panelClass = PanelClassOf(template);
        // Registering the same template twice is harmless; a second template for the same class
        // throws.
        if (!_registered.TryAdd(panelClass, template) && _registered[panelClass] != template)
        {
            throw new InvalidOperationException($"Panel {panelClass} already registered");
        }
    }

    /// <summary>
    /// Also true when several templates fit, in which case TemplateOf still throws.
    /// </summary>
    public bool Has(Type panelType) => Candidates(panelType).Count > 0;

    public Template TemplateOf(Type panelType) => Candidates(panelType) switch
    {
        [var only] => only,
        [] => throw new InvalidOperationException($"Type {panelType} not mapped in {sceneName}: no template holds such a panel"),
        var several => throw new InvalidOperationException(
            $"Type {panelType} may be any of {string.Join(", ", several)}; register one of them"),
    };

    IReadOnlyList<Template> Candidates(Type panelType)
    {
        // An exact registration beats registered subclasses and the catalog.
        if (_registered.TryGetValue(panelType, out var exact)) return [exact];
        // The catalog is asked only when no registered class fits, so registering one
        // implementation of an interface settles a choice among several in the content.
        List<Template> found = [.. _registered.Where(pair => pair.Key.IsAssignableTo(panelType)).Select(pair => pair.Value)];
        if (found.Count == 0) found.AddRange(catalog.TemplatesOf(panelType));

        // A class that has subclasses still means itself.
        return found.Count > 1 && found.FindAll(template => template.RootComponents.Contains(panelType)) is [_, ..] own ? own : found;
    }
}
