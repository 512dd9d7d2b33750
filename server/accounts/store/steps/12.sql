-- The lines of one clan, in their order.
CREATE INDEX clan_message_of ON clan_message (clan);
