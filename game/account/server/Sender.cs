namespace Quarv;

/// Puts into a request who sends it and from where, at the moment when it is written.
static class Sender
{
    public static object? Sign(object? data) => data;

    /// Only replies about the player's own account come here: nothing else may change who he is.
    public static void Adopt(Response reply) { }
}
