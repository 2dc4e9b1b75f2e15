/*
 * Turns a tree of drafts into a Blueprint, checking words, types and constructors before an
 * instance is made. Compile numbers the objects and components, Plan walks the tree and pairs each
 * setting with a setter, and Add compiles the value. Add files the assignment under its object or
 * in _references, which Blueprint.Fill runs once the whole tree stands. The numbering must be
 * complete before Plan starts, because Add looks up its targets there. Each Compile call has a
 * compiler of its own.
 */
using System.Reflection;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Looks up and checks every word of an expanded template.</summary>
sealed class BlueprintCompiler
{
    const string ActiveWord = "active";

    readonly ContentCatalog _catalog;
    readonly string _file;
    readonly Dictionary<Draft, int> _slots = [];
    readonly List<Assignment> _references = [];

    /// <summary>
    /// A root taken from a base has its Place in the base's file; IncludedAt then names the
    /// template's own file.
    /// </summary>
    BlueprintCompiler(ContentCatalog catalog, ObjectDraft root) => (_catalog, _file) = (catalog, (root.IncludedAt ?? root.Place).File);

    public static Blueprint Compile(ContentCatalog catalog, ObjectDraft root)
    {
        var compiler = new BlueprintCompiler(catalog, root);
        // Each object is followed directly by its components, as Blueprint.Fill counts on: a root
        // with two components takes slots 0 to 2, and its first child slot 3.
        foreach (var draft in root.Tree.SelectMany(owner => owner.Components.Prepend<Draft>(owner)))
        {
            compiler._slots[draft] = compiler._slots.Count;
        }
        var inlineTemplates = root.Tree.SelectMany(owner => owner.Templates).ToList();
        // Each Template exists before Plan runs and is loaded after it. Its root is not in this
        // tree, so it is compiled apart, with slots from 0.
        foreach (var inline in inlineTemplates) inline.Template = new Template(inline.Address, () => Compile(catalog, inline.Root));

        var plan = compiler.Plan(root);
        foreach (var inline in inlineTemplates) inline.Template!.Load();
        return new Blueprint(plan, [.. compiler._references], compiler._slots.Count, root.Place);
    }

    ObjectPlan Plan(ObjectDraft draft)
    {
        List<Assignment> assignments = [];
        var isActive = true;
        foreach (var setting in draft.Settings)
        {
            var word = setting.Node.Name;
            if (word == ActiveWord)
            {
                // Evaluated at once and without a context, as the plan itself holds the flag.
                isActive = (bool)TextValues.Compile(typeof(bool), setting.Node)(null!)!;
            }
            else if (draft.Element != null && Member.Find(draft.Element.Type, word) is { } member)
            {
                // The element's component comes before the object attributes: a word that both
                // know sets the component.
                Add(assignments, draft, draft.Element, member.Type, member.Set, setting);
            }
            else if (Vocabulary.ObjectAttribute(word) is { } method)
            {
                var invoker = MethodInvoker.Create(method);
                var valueType = method.GetParameters()[1].ParameterType;
                Add(assignments, draft, draft, valueType, (o, value) => invoker.Invoke(null, o, value), setting);
            }
            else
            {
                var words = Vocabulary.ObjectAttributeWords.Append(ActiveWord);
                throw draft.Element != null
                    ? Member.Unknown(draft.Element.Type, setting.Node, words)
                    : setting.Node.Error($"an object has no attribute '{word}'{Spelling.Hint(word, words)}");
            }
        }
        foreach (var component in draft.Components) PlanFields(assignments, draft, component);

        Type[] components = [.. draft.Components.Select(component => component.Type)];
        return new ObjectPlan(draft.Name, isActive, _slots[draft], components, [.. assignments], [.. draft.Children.Select(Plan)]);
    }

    void PlanFields(List<Assignment> assignments, ObjectDraft owner, ComponentDraft component)
    {
        if (component.Type.IsAbstract)
        {
            throw component.Place.Error($"{component.Type.ReadableName()} is abstract; a template based on this one must name its class");
        }
        if (component.Type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []) == null)
        {
            throw component.Place.Error(
                $"{component.Type.ReadableName()} needs a constructor without parameters; services go to Construct");
        }
        foreach (var setting in component.Settings)
        {
            var member = Member.Get(component.Type, setting.Node);
            Add(assignments, owner, component, member.Type, member.Set, setting);
        }
        if (!_catalog.RefusesGaps) return;
        // Attributes of the element may lie on the object rather than on its component, so both
        // lists count as given.
        var settings = owner.Element == component ? component.Settings.Concat(owner.Settings) : component.Settings;
        // A component that came from a base is reported at the spot in this template that brought
        // it in.
        var place = component.Place.File == _file ? component.Place : owner.Origin(_file);
        RequiredFields.Check(component.Type, settings.Select(setting => setting.Node), place);
    }

    void Add(List<Assignment> assignments, ObjectDraft owner, Draft target, Type type, Action<object, object?> set, Setting setting)
    {
        // A Remove element can take away a component that is still its object's Element. It then
        // has no slot, and settings meant for it are dropped uncompiled.
        if (!_slots.TryGetValue(target, out var slot)) return;
        var references = new TemplateReferences(_catalog, _slots, owner, setting.Scope);
        var value = new ValueCompiler(_catalog, references).Compile(type, setting.Node);
        (references.NeedsWholeInstance ? _references : assignments).Add(new Assignment(slot, set, value, setting.Node));
    }
}
