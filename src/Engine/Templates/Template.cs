namespace Brimvale.Engine.Templates;

/// <summary>A tree of objects that an <see cref="IInstantiator"/> can make any number of times. Its file is read on first use.</summary>
public class Template : IEquatable<Template>
{
    readonly Lazy<Blueprint> _blueprint;

    internal Template(string address, Func<Blueprint> compile)
    {
        Address = address;
        _blueprint = new Lazy<Blueprint>(compile);
    }

    private protected Template(Template other)
    {
        Address = other.Address;
        _blueprint = other._blueprint;
    }

    /// <summary>The file's bare name, or "file#id" for a template written inside another.</summary>
    public string Address { get; }

    /// <summary>The classes of the components on the topmost object.</summary>
    public IReadOnlyList<Type> RootComponents => Blueprint.RootComponents;

    internal Blueprint Blueprint => _blueprint.Value;

    public static bool operator ==(Template? left, Template? right) => Equals(left, right);

    public static bool operator !=(Template? left, Template? right) => !Equals(left, right);

    /// <summary>Reads and checks the file now, so that the first instance doesn't have to.</summary>
    public void Load() => _ = Blueprint;

    /// <summary>Whether any of its objects has such a component.</summary>
    public bool Has(Type component) => Blueprint.AllComponents.Any(type => type.IsAssignableTo(component));

    public Template<T> As<T>() where T : class => new(this);

    public bool Equals(Template? other) => _blueprint == other?._blueprint;

    public override bool Equals(object? obj) => Equals(obj as Template);

    public override int GetHashCode() => _blueprint.GetHashCode();

    public override string ToString() => Address;

    internal Template As(Type fieldType, DataNode place, ContentCatalog catalog)
    {
        if (!fieldType.IsGenericType) return this;
        catalog.Expectations.Enqueue((this, fieldType.GenericTypeArguments[0], place));
        return (Template)Activator.CreateInstance(fieldType, this)!;
    }
}

/// <summary>A template whose instances carry a <typeparamref name="T"/>.</summary>
public sealed class Template<T>(Template template) : Template(template) where T : class;
