namespace Brimvale.Engine.Templates;

/// <summary>The ids and parameters of one use of one file.</summary>
sealed class IdScope(IdScope? outer = null)
{
    public Dictionary<string, Draft> Ids { get; } = [];

    /// <summary>Null for a parameter that was given no value, whose attributes are left out.</summary>
    public Dictionary<string, Setting?> Parameters { get; } = outer?.Parameters ?? [];

    /// <summary>The scope of the template that this file's topmost object is based on; its ids are inherited.</summary>
    public IdScope? Base { get; set; }

    /// <summary>Finds "id", or "id/inner" inside an included template.</summary>
    public Draft? Find(string path)
    {
        if (path.Split('/', 2) is [var first, var rest]) return (Find(first) as ObjectDraft)?.Included?.Find(rest);
        return Ids.GetValueOrDefault(path) ?? Base?.Find(path) ?? outer?.Find(path) as InlineTemplateDraft;
    }
}

/// <summary>An attribute or field element with the scope in which it was written.</summary>
sealed record Setting(DataNode Node, IdScope Scope);

/// <summary>Something in a template after its includes and overrides are worked in.</summary>
abstract class Draft(DataNode place)
{
    public DataNode Place => place;
    public List<Setting> Settings { get; } = [];

    /// <summary>An override takes the place of what it overrides, as the order of attributes may matter.</summary>
    public void Set(Setting setting)
    {
        var index = Settings.FindIndex(other => other.Node.Name.Equals(setting.Node.Name, StringComparison.OrdinalIgnoreCase));
        if (index < 0) Settings.Add(setting);
        else Settings[index] = setting;
    }
}

sealed class ComponentDraft(Type type, DataNode place, IdScope scope) : Draft(place)
{
    public Type Type { get; set; } = type;
    public IdScope Scope { get; set; } = scope;
}

sealed class InlineTemplateDraft(string address, ObjectDraft root, DataNode place) : Draft(place)
{
    public string Address => address;
    public ObjectDraft Root => root;
    public Template? Template { get; set; }
}

sealed class ObjectDraft(string name, DataNode place) : Draft(place)
{
    public string Name { get; set; } = name;
    public ObjectDraft? Parent { get; set; }

    /// <summary>The component that the element is named after, which has first claim on its attributes.</summary>
    public ComponentDraft? Element { get; set; }

    public IdScope? Included { get; set; }

    /// <summary>Where the file that <see cref="Included"/> belongs to is named.</summary>
    public DataNode? IncludedAt { get; set; }

    /// <summary>Where the children go that an including template adds.</summary>
    public ObjectDraft? Slot { get; set; }

    public List<ComponentDraft> Components { get; } = [];
    public List<ObjectDraft> Children { get; } = [];
    public List<InlineTemplateDraft> Templates { get; } = [];

    /// <summary>The place in the template's own file that brought this object along.</summary>
    public DataNode Origin(string file) =>
        Place.File == file ? Place : IncludedAt?.File == file ? IncludedAt : Parent?.Origin(file) ?? Place;

    public IEnumerable<ObjectDraft> Tree => Children.SelectMany(child => child.Tree).Prepend(this);
}
