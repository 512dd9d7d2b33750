-- Points that do not stand in a list of the week yet, since many newcomers share an address.
ALTER TABLE earned ADD waiting INTEGER NOT NULL DEFAULT 0;
