/// <summary>Marks the node that holds a table's chat widgets.</summary>
public sealed class ChatUI : Component;
