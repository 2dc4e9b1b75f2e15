/*
 * Turns content nodes into delegates that make values, so that most mistakes surface while
 * compiling and not when an instance is made. Compile first brings the different ways of writing a
 * value to one form, then picks text, dictionary, list, reference or record, in that order. Lists,
 * dictionaries and records call Compile again for their parts. Record settles the class and hands
 * over to Plan, which shares the written fields out between constructor arguments and assignments.
 * The delegates hold compiled parts and take what belongs to an instance from the ValueContext.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Templates;

/// <summary>Checks a written value against the type of its field, once, and returns what makes that value from then on.</summary>
sealed class ValueCompiler(ContentCatalog catalog, TemplateReferences? references = null)
{
    const string TypeWord = "type";
    const string ItemWord = "Item";

    public ValueSource Compile(Type type, DataNode node)
    {
        if (node.Kind == DataKind.Null)
        {
            return type.IsValueType && Nullable.GetUnderlyingType(type) == null
                ? throw node.Error($"'{node.Name}' cannot be null")
                : _ => null;
        }
        // Null is dealt with above, so from here on a nullable type is treated as the type inside
        // it.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (node is { Kind: DataKind.Element, Children: [], Text: { } inner }) node = node.WithText(inner);
        // An element whose only content is "value" counts as that text, unless the type has a
        // member of that name to receive it.
        if (node is { Kind: DataKind.Element, Children: [{ Name: "value", Text: { } only }] } && IsSingleValue(type))
        {
            node = node.WithText(only);
        }
        // A list of numbers can stand for one value: [1, 2] for a Vector2 becomes "1 2". Strings
        // are left out, so a list given for one is an error below.
        if (node.Kind == DataKind.List && TextValues.CanRead(type) && type != typeof(string) && node.Children.All(c => c.Text != null))
        {
            node = node.WithText(string.Join(' ', node.Children.Select(child => child.Text)));
        }

        // This comes before the collection checks, so a collection type with its own parser is
        // read by that parser.
        if (node.Kind == DataKind.Text && TextValues.CanRead(type)) return TextValues.Compile(type, node);
        if (PairOf(type) is var (key, value)) return Dictionary(key, value, node);
        if (ItemOf(type) is { } item) return List(type, item, node);
        if (node.Kind == DataKind.Text) return Reference(type, node);
        if (node.Kind == DataKind.List || type == typeof(string) || type.IsPrimitive || type.IsEnum)
        {
            throw node.Error($"'{node.Name}' takes a single {type.ReadableName()}");
        }
        return Record(type, node);
    }

    /// <summary>Compiles the fields of a record whose class is known.</summary>
    public RecordPlan Plan(Type type, DataNode node)
    {
        var fields = node.Children.ToList();
        // The constructor with the fewest parameters wins. One that takes just the type itself,
        // such as a record's copy constructor, is skipped.
        var constructor = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(candidate => candidate.GetParameters() is not [var copied] || copied.ParameterType != type)
            .MinBy(candidate => candidate.GetParameters().Length);
        // A struct whose written fields are all members needs no constructor: it is created empty
        // and then filled, and parameter defaults do not apply.
        if (type.IsValueType && fields.All(field => Member.Find(type, field.Name) != null)) constructor = null;

        // ToArray must run this before the return below, because each match is removed from fields
        // and what remains is assigned after construction.
        var arguments = (constructor?.GetParameters() ?? []).Select(parameter =>
        {
            // Leading underscores and case do not count: "_reward" fills the parameter "reward".
            var field = fields.Find(f => f.Name.TrimStart('_').Equals(parameter.Name, StringComparison.OrdinalIgnoreCase));
            // For a value type without a default, Invoke turns null into its zero value.
            if (field == null) return _ => parameter.HasDefaultValue ? parameter.DefaultValue : null;
            fields.Remove(field);
            return Compile(parameter.ParameterType, field);
        }).ToArray();

        // The check gets all children, since fields has already lost those that went to the
        // constructor.
        if (catalog.RefusesGaps) RequiredFields.Check(type, node.Children, node);
        return new RecordPlan(type, constructor, arguments, [.. fields.Select(field => Assignment(type, field))], node);
    }

    (Member, ValueSource) Assignment(Type owner, DataNode field)
    {
        var member = Member.Get(owner, field);
        return (member, Compile(member.Type, field));
    }

    ValueSource Record(Type type, DataNode node)
    {
        // <_reward><CoinsReward ... /></_reward> says the same as <_reward type="CoinsReward" ... />.
        if (node.Children is [{ Kind: DataKind.Element } wrapped] && Member.Find(type, wrapped.Name) == null)
        {
            return Record(Vocabulary.Class(wrapped.Name, type, wrapped), wrapped);
        }
        // "type" may also be an ordinary field. It names a class if the type has no such member,
        // is abstract, or the word is a known class of this kind.
        if (node[TypeWord] is { Text: { } word } named
            && (Member.Find(type, TypeWord) == null || type.IsAbstract || Vocabulary.FindClass(word, type, named) != null))
        {
            type = Vocabulary.Class(word, type, named);
            // Left in, the word would be compiled as a field of the chosen class.
            node = node.Without(TypeWord);
        }
        if (type.IsAbstract) throw node.Error($"'{node.Name}' needs a \"{TypeWord}\" that says which {type.ReadableName()} it is");
        if (type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Template)))
        {
            throw node.Error($"'{node.Name}' takes a reference to a {type.ReadableName()}, not a record");
        }
        // The plan is compiled once; each call of Make builds a new record from it.
        return Plan(type, node).Make;
    }

    ValueSource Reference(Type type, DataNode node)
    {
        var text = node.Text!;
        if (text.Length == 0 && !type.IsValueType) return _ => null;
        // Delegates go first, so a handler's text is passed on even if it starts with '#'.
        if (references != null && type.IsAssignableTo(typeof(Delegate))) return references.Handler(type, node);
        if (references != null && text.StartsWith('#')) return references.Reference(type, node);
        if (type.IsAssignableTo(typeof(Template)))
        {
            // The template is looked up now, and each value made is this same object.
            var template = catalog.TemplateAt(text, node).As(type, node, catalog);
            return _ => template;
        }
        if (type.IsValueType || type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject))
        {
            throw node.Error($"'{text}' of '{node.Name}' is no {type.ReadableName()}{(type.IsValueType ? "" : "; write #id")}");
        }
        // A missing definition fails here, while its instance is fetched from the context when the
        // value is made.
        var entry = catalog.Definitions.Find(text, type) ?? throw node.Error(catalog.Definitions.DescribeMissing(text, type));
        return context => context.Definitions.InstanceOf(entry);
    }

    ValueSource List(Type type, Type item, DataNode node)
    {
        // In an element, each child's name says its class, or "Item" for the item type itself.
        // Attributes would have no meaning there, so they are refused.
        ValueSource[] items = node.Kind switch
        {
            DataKind.Text => [.. Split(node.Text!, item).Select(text => Compile(item, node.WithText(text)))],
            DataKind.List => [.. node.Children.Select(child => Compile(item, child))],
            DataKind.Element when !node.Attributes.Any() => [.. node.Children.Select(child => Compile(ItemClass(item, child), child))],
            _ => throw node.Error($"'{node.Name}' takes a list"),
        };
        // An interface such as IReadOnlyList gets a List. ItemOf has made sure that the
        // constructor sought next exists, except for arrays, which do not use it.
        var collection = type.IsInterface ? typeof(List<>).MakeGenericType(item) : type;
        var takesArray = collection.GetConstructor([item.MakeArrayType()]);
        return context =>
        {
            // A new array for each call keeps instances from sharing a collection.
            var array = Array.CreateInstance(item, items.Length);
            for (var i = 0; i < items.Length; i++) array.SetValue(items[i](context), i);
            return type.IsArray ? array : takesArray!.Invoke([array]);
        };
    }

    ValueSource Dictionary(Type key, Type value, DataNode node)
    {
        if (node.Kind is not (DataKind.Record or DataKind.Element)) throw node.Error($"'{node.Name}' takes keys with their values");
        // A child element with a "key" gives its key there and its class by its name; for other
        // children the name is the key.
        var pairs = node.Children.Select(child => child is { Kind: DataKind.Element } && child["key"] is { } written
            ? (Key: Compile(key, written), Value: Compile(ItemClass(value, child), child.Without("key")))
            : (Key: Compile(key, child.WithText(child.Name)), Value: Compile(value, child))).ToArray();
        var type = typeof(Dictionary<,>).MakeGenericType(key, value);
        return context =>
        {
            var dictionary = (IDictionary)Activator.CreateInstance(type)!;
            // Setting by index lets the last of several equal keys win, where Add would throw.
            foreach (var pair in pairs) dictionary[pair.Key(context)!] = pair.Value(context);
            return dictionary;
        };
    }

    static Type ItemClass(Type item, DataNode element) => element.Name == ItemWord ? item : Vocabulary.Class(element.Name, item, element);

    static bool IsSingleValue(Type type) =>
        TextValues.CanRead(type) || Member.Find(type, "value") == null || type.IsAssignableTo(typeof(Component));

    /// <summary>Commas always part items; blanks do too, unless one item is itself several numbers.</summary>
    static string[] Split(string text, Type item)
    {
        // "1 2, 3 4" gives two vectors and "1 2" one, while "1 2" for integers gives two items.
        var byCommas = text.Contains(',') || item == typeof(Vector2) || item == typeof(Rect);
        return text.Split(byCommas ? [','] : [' ', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }

    static Type? ItemOf(Type type)
    {
        if (type.IsArray) return type.GetElementType();
        if (type.GenericTypeArguments is not [var item] || !type.IsAssignableTo(typeof(IEnumerable))) return null;
        // A class fits if it can be built from an array, as HashSet can; an interface fits if List
        // implements it, which rules out ISet.
        var fits = type.IsInterface
            ? type.IsAssignableFrom(typeof(List<>).MakeGenericType(item))
            : type.GetConstructor([item.MakeArrayType()]) != null;
        return fits ? item : null;
    }

    /// <summary>
    /// Only types that a Dictionary can be assigned to fit, such as IReadOnlyDictionary; a
    /// SortedDictionary does not.
    /// </summary>
    static (Type, Type)? PairOf(Type type) =>
        type.GenericTypeArguments is [var key, var value] && type.IsAssignableFrom(typeof(Dictionary<,>).MakeGenericType(key, value))
            ? (key, value)
            : null;
}
