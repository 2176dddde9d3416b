/*
 * Writes messages as JSON and rebuilds them from the short class name in their type member.
 * Deserialize resolves that name through Resolve, builds the object with its longest constructor
 * and then sets the remaining members from the frame. The registered table is shared by all
 * instances, while each instance caches the names it has resolved.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using mg.common;
using QV;

namespace mg.sdk;

/// <summary>Turns messages into text frames and back. A frame can only name a message class that was registered.</summary>
/// <param name="additionalNs">The namespace of the game's own messages.</param>
public sealed class SerDe(string? additionalNs)
{
    const string CommonNamespace = "mg.common";

    /// <summary>
    /// Starts with the public message classes of mg.common, keyed like "mg.common.SBetReject".
    /// Classes from other namespaces must come in through Register before a frame names them.
    /// </summary>
    static readonly ConcurrentDictionary<string, Type> registered = new(
        typeof(Message).Assembly.GetExportedTypes()
            .Where(type => type.Namespace == CommonNamespace && type.IsAssignableTo(typeof(Message)))
            .ToDictionary(type => $"{type.Namespace}.{type.Name}"));

    /// <summary>
    /// A plain dictionary that Deserialize fills, so calls on one instance must not overlap.
    /// </summary>
    readonly Dictionary<string, Type> typeCache = [];

    /// <summary>Lets frames name one of a game's own messages.</summary>
    public static void Register<T>() where T : Message => registered[$"{typeof(T).Namespace}.{typeof(T).Name}"] = typeof(T);

    /// <summary>Reads a loosely typed member, such as <see cref="SAuthSuccess.configs"/>, as a record.</summary>
    public static T Get<T>(object? obj) =>
        SdkJson.Read<T>(obj as JsonObject ?? throw new InvalidCastException("A JSON object was expected."))!;

    public string Serialize(Message m) => SdkJson.Write(m);

    public Message Deserialize(string jsonData)
    {
        var frame = SdkJson.ParseObject(jsonData);
        var type = Resolve(frame["type"]?.ToString() ?? throw new JsonException("The frame has no type."));

        // Parameters are matched to frame members by name. A missing one is passed as null, which
        // reflection turns into the default of a value type, so an absent betAmt becomes 0;
        // default values declared in the constructor are not used.
        var constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)!;
        var arguments = constructor.GetParameters().Select(parameter =>
            TryRead(frame, parameter.Name!, parameter.ParameterType, out var value) ? value : null);
        var message = (Message)constructor.Invoke([.. arguments]);

        // This pass fills fields that the constructor does not take, such as
        // SRematchRequestMg.oldRoomId, and replaces envelope values like sendTime with the
        // sender's. Read-only fields such as seq are left alone.
        foreach (var member in type.GetMembers(BindingFlags.Public | BindingFlags.Instance))
        {
            if (member is FieldInfo { IsInitOnly: false } field && TryRead(frame, field.Name, field.FieldType, out var value))
                field.SetValue(message, value);
            else if (member is PropertyInfo { SetMethod.IsPublic: true } property
                && TryRead(frame, property.Name, property.PropertyType, out value))
                property.SetValue(message, value);
        }
        return message;
    }

    Type Resolve(string name)
    {
        if (typeCache.TryGetValue(name, out var type))
            return type;

        // The common namespace wins, so a game message that shares a short name with a common one
        // is not reached.
        type = registered.GetValueOrDefault($"{CommonNamespace}.{name}");
        if (additionalNs != null)
            type ??= registered.GetValueOrDefault($"{additionalNs}.{name}");
        // An unknown name throws before anything is cached, so it can still resolve after a later
        // Register.
        return typeCache[name] = type ?? throw new MgUnExpectedError(" No type available for " + name);
    }

    static bool TryRead(JsonObject frame, string name, Type type, out object? value)
    {
        // An exact name is preferred; failing that, the first member that differs only in case is
        // taken, so "betamt" fills betAmt.
        var key = frame.ContainsKey(name)
            ? name
            : frame.FirstOrDefault(member => member.Key.Equals(name, StringComparison.OrdinalIgnoreCase)).Key;
        value = key == null ? null : frame[key].Deserialize(type, SdkJson.Options);
        return key != null;
    }
}
