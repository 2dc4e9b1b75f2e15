/*
 * Builds the draft tree by recursion. ExpandFile settles the parameters of one use of one file,
 * ExpandObject makes an element's object, either fresh or through Include from another template,
 * and Apply lays the element's own attributes and children over it. A base is worked in before the
 * element that uses it, so later settings replace inherited ones. Each use of a file has its own
 * IdScope, and settings carry the scope they were written in, so equal ids in different files do
 * not collide.
 */
using System.Text.RegularExpressions;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Turns the elements of a template into one tree of drafts, working in the templates it is based on or includes.</summary>
sealed partial class TemplateExpander(ContentCatalog catalog)
{
    const string ObjectWord = "Object";
    const string ParametersWord = "Parameters";

    static readonly string[] OwnWords = ["id", "basedOn", "slot", "abstract"];

    readonly Stack<string> _including = new();
    readonly Dictionary<IdScope, ObjectDraft> _slots = [];

    /// <summary>Whether a template is meant to be completed by others rather than instantiated.</summary>
    public static bool IsFragment(DataNode root) =>
        root["abstract"]?.Text == "true" || root.Elements.Any(e => e.Name == ParametersWord) || HasSlot(root);

    public ObjectDraft Expand(DataNode root, string name) => ExpandFile(root, name, new IdScope(), []);

    static bool HasSlot(DataNode node) => node["slot"] != null || node.Elements.Any(HasSlot);

    ObjectDraft ExpandFile(DataNode root, string name, IdScope scope, List<Setting> arguments)
    {
        foreach (var parameter in root.Elements.Where(element => element.Name == ParametersWord).SelectMany(element => element.Attributes))
        {
            // This is the same list that ExpandObject applies afterwards. Taking out what a
            // parameter uses keeps it from being set as an attribute too; what remains goes to the
            // template's root object.
            var argument = arguments.Find(given => given.Node.Name == parameter.Name);
            arguments.Remove(argument!);
            // No argument means the default, and an empty default means null: with size=""
            // declared and no size given, an attribute written as "$size" is left out.
            scope.Parameters[parameter.Name] = argument ?? (parameter.Text == "" ? null : new Setting(parameter, scope));
        }
        var draft = ExpandObject(root, scope, isRoot: true);
        draft.Name = name;
        // Set only now, so that the file's own children stay where they are written and those of
        // an including file go to the slot. Without a mark in this file, the slot of the base
        // stays.
        draft.Slot = _slots.GetValueOrDefault(scope) ?? draft.Slot;
        return draft;
    }

    ObjectDraft ExpandObject(DataNode node, IdScope scope, bool isRoot = false)
    {
        var type = node.Name == ObjectWord ? null : Vocabulary.FindClass(node.Name, typeof(Component), node);
        var named = type == null && node.Name != ObjectWord ? TemplateNamedBy(node) : null;
        if (named != null && node["basedOn"] != null) throw UnknownElement(node);
        var basis = node["basedOn"] ?? named;
        var settings = Attributes(node, scope);
        var draft = basis == null ? new ObjectDraft(node.Name, node) : Include(basis, settings);

        // Only the root hands on the ids of its base; those of an include further down are reached
        // as "id/inner".
        if (isRoot) scope.Base = draft.Included;
        if (type != null) SetElement(draft, type, node, scope);
        if (node["id"]?.Text is { } id) draft.Name = id;
        // If the marked element is itself an include with a slot, the children go on to that inner
        // slot.
        if (node["slot"]?.Text == "true") _slots[scope] = draft.Slot ?? draft;
        Register(node, draft, scope);
        Apply(draft, settings, node, scope);
        return draft;
    }

    ObjectDraft Include(DataNode basis, List<Setting> arguments)
    {
        var address = basis.Text!;
        // A template may be used twice side by side, as its address is popped after each use. The
        // template given to Expand is not on the stack, so one based on itself is caught in the
        // second round.
        if (_including.Contains(address)) throw basis.Error($"the template '{address}' includes itself");
        _including.Push(address);
        var inner = new IdScope();
        var draft = ExpandFile(catalog.TemplateRoot(address, basis), address, inner, arguments);
        _including.Pop();
        (draft.Included, draft.IncludedAt) = (inner, basis);
        return draft;
    }

    void Apply(ObjectDraft draft, List<Setting> attributes, DataNode node, IdScope scope)
    {
        if (node.Text != null) throw node.Error($"<{node.Name}> holds the stray text '{node.Text}'");
        foreach (var attribute in attributes)
        {
            // BlueprintCompiler assigns a component's own settings after the object's, so an
            // inherited value left there would win over the new one.
            draft.Element?.Settings.RemoveAll(inherited => inherited.Node.Name == attribute.Node.Name);
            draft.Set(attribute);
        }
        foreach (var child in node.Elements) ApplyChild(draft, child, scope);
    }

    void ApplyChild(ObjectDraft draft, DataNode child, IdScope scope)
    {
        switch (child.Name)
        {
            case ParametersWord:
                return;
            case "Installers":
                foreach (var installer in child.Elements) ApplyChild(draft, installer, scope);
                return;
            case "Change":
                Change(draft, child, scope);
                return;
            case "Remove":
                Remove(draft, child);
                return;
            case "Template":
                AddInlineTemplate(draft, child, scope);
                return;
            case var field when !char.IsUpper(field[0]):
                draft.Set(new Setting(child, scope));
                return;
        }
        var type = child.Name == ObjectWord ? null
            : Vocabulary.FindClass(child.Name, typeof(Component), child) ?? Vocabulary.FindClass(child.Name, typeof(IInstaller), child);
        // A plain component or installer joins this object. An element class, Object, a template's
        // name or a class with basedOn becomes a child object instead.
        if (type != null && !type.IsDefined(typeof(ElementAttribute), inherit: true) && child["basedOn"] == null)
        {
            AddComponent(draft, type, child, scope);
            return;
        }
        var added = ExpandObject(child, scope);
        added.Parent = draft.Slot ?? draft;
        added.Parent.Children.Add(added);
    }

    void AddComponent(ObjectDraft owner, Type type, DataNode node, IdScope scope)
    {
        // Naming a component that the base already has changes it; naming it again, or with an id of its own, adds another.
        var component = node["id"] != null ? null : owner.Components.Find(other => other.Type == type && other.Scope != scope);
        // A base may leave a component abstract; naming a class derived from it fills that place
        // and keeps the base's settings.
        component ??= owner.Components.Find(other => other.Type.IsAbstract && other.Type != type && type.IsAssignableTo(other.Type));
        // The component takes on this file's scope, so the first search no longer finds it and
        // naming its type again adds a second one.
        if (component == null) owner.Components.Add(component = new ComponentDraft(type, node, scope));
        (component.Type, component.Scope) = (type, scope);
        Register(node, component, scope);
        SetFields(component, node, scope);
    }

    static void SetFields(ComponentDraft component, DataNode node, IdScope scope)
    {
        Attributes(node, scope).ForEach(component.Set);
        foreach (var field in node.Elements) component.Set(new Setting(field, scope));
    }

    static void SetElement(ObjectDraft draft, Type type, DataNode node, IdScope scope)
    {
        // A base whose element is already of this type, or of one derived from it, keeps its own.
        if (draft.Element?.Type.IsAssignableTo(type) == true) return;
        // Otherwise a component of this type or of a type it derives from becomes the element,
        // settings included; a new one is added only if there is none.
        var inherited = draft.Components.Find(component => type.IsAssignableTo(component.Type));
        if (inherited == null) draft.Components.Add(inherited = new ComponentDraft(type, node, scope));
        inherited.Type = type;
        if (draft.Element != null && draft.Element != inherited)
        {
            // The base's attributes stay with the component for which they were written.
            var taken = draft.Settings.FindAll(setting => Member.Find(draft.Element.Type, setting.Node.Name) != null);
            taken.ForEach(draft.Element.Set);
            draft.Settings.RemoveAll(taken.Contains);
        }
        draft.Element = inherited;
    }

    /// <summary>
    /// Include builds new drafts for each use, so changing them in place reaches this use alone.
    /// The new settings carry the scope of the file that makes the change.
    /// </summary>
    void Change(ObjectDraft includer, DataNode node, IdScope scope)
    {
        switch (Inherited(includer, node))
        {
            case ObjectDraft target:
                Apply(target, Attributes(node, scope), node, scope);
                break;
            case ComponentDraft target:
                SetFields(target, node, scope);
                break;
            case InlineTemplateDraft target:
                Apply(target.Root, Attributes(node, scope), node, scope);
                break;
        }
    }

    static void Remove(ObjectDraft includer, DataNode node)
    {
        var target = node["component"] is { } word
            ? includer.Components.Find(component => component.Type.Name == word.Text)
                ?? throw word.Error($"there is no {word.Text} to remove")
            : Inherited(includer, node);
        // The tree is copied first, since Tree walks the Children lists lazily while the loop
        // takes entries out of them.
        foreach (var owner in includer.Tree.ToList())
        {
            owner.Children.RemoveAll(child => child == target);
            owner.Components.RemoveAll(component => component == target);
        }
    }

    /// <summary>
    /// Looks only among the ids of the base, its own bases included; an object that this file adds
    /// is not found here.
    /// </summary>
    static Draft Inherited(ObjectDraft includer, DataNode node)
    {
        var id = node["id"]?.Text ?? throw node.Error($"<{node.Name}> needs an id");
        var included = includer.Included ?? throw node.Error($"<{node.Name}> belongs directly in an element with basedOn");
        return included.Find(id) ?? throw node.Error($"the base has no '{id}'{Spelling.Hint(id, included.Ids.Keys)}");
    }

    void AddInlineTemplate(ObjectDraft owner, DataNode node, IdScope scope)
    {
        if (node["id"]?.Text is not { } id || node.Elements.Count() != 1)
        {
            throw node.Error("<Template> takes an id and exactly one element");
        }
        // The inner scope shares the outer parameters, but among the outer ids it finds only
        // inline templates. Its own ids may repeat outer ones.
        var root = ExpandObject(node.Elements.Single(), new IdScope(scope), isRoot: true);
        root.Name = id;
        // The root knows its owner, which Origin climbs to, but is not among the owner's children
        // and so is not built with them.
        root.Parent = owner;
        // The id "row" in shop.xml gives the address "shop#row".
        var inline = new InlineTemplateDraft($"{Path.GetFileNameWithoutExtension(node.File)}#{id}", root, node);
        owner.Templates.Add(inline);
        Register(node, inline, scope);
    }

    /// <summary>An element that is no class stands for a template: <c>&lt;RewardTile&gt;</c> for reward-tile.xml.</summary>
    DataNode TemplateNamedBy(DataNode node)
    {
        string[] addresses = [node.Name, InnerCapital().Replace(node.Name, "-$0").ToLowerInvariant()];
        return Array.Find(addresses, catalog.HasTemplate) is { } address
            ? node.WithText(address)
            : throw UnknownElement(node);
    }

    static ContentException UnknownElement(DataNode node) =>
        node.Error($"unknown element <{node.Name}>{Spelling.Hint(node.Name, Vocabulary.ClassNames(typeof(Component)))}");

    static List<Setting> Attributes(DataNode node, IdScope scope)
    {
        List<Setting> settings = [];
        foreach (var attribute in node.Attributes.Where(attribute => !OwnWords.Contains(attribute.Name)))
        {
            // Only a text that is wholly a parameter counts: "$size" is looked up, while "$5" and
            // "x$size" stay as they are.
            if (attribute.Text is not ['$', var first, ..] || !char.IsLetter(first))
            {
                settings.Add(new Setting(attribute, scope));
            }
            else if (!scope.Parameters.TryGetValue(attribute.Text[1..], out var argument))
            {
                throw attribute.Error($"'{attribute.Text}' is not declared in <{ParametersWord}>");
            }
            else if (argument != null)
            {
                // The value takes this attribute's name but keeps the scope of the file that gave
                // it, so references in it are resolved there.
                settings.Add(argument with { Node = argument.Node with { Name = attribute.Name } });
            }
        }
        return settings;
    }

    static void Register(DataNode node, Draft draft, IdScope scope)
    {
        if (node["id"] is { Text: { } id } word && !scope.Ids.TryAdd(id, draft)) throw word.Error($"the id '{id}' is used twice");
    }

    /// <summary>
    /// Matches a capital after a small letter or digit: "Level2Boss" becomes "level2-boss", but
    /// "HUDPanel" only "hudpanel".
    /// </summary>
    [GeneratedRegex("(?<=[a-z0-9])[A-Z]")]
    private static partial Regex InnerCapital();
}
